import { IcCardType } from '../../contract/cards';
import { withValues } from '../../framework/runtime/withValues';
import { UpLoadCell } from '../../framework/widgets/forms/UpLoadCell';

const idCard = {
  key: 'ID_CARD_PHOTO',
  label: '身份证',
  invitation: '点击上传身份证',
  note: '本人信息面照片',
  wanted: '请上传您的身份证照片',
} as const;
const portrait = {
  key: 'ONE_INCH_PHOTO',
  label: '一寸照',
  invitation: '点击上传一寸照',
  note: '本人彩色近照',
  wanted: '请上传您的一寸照',
} as const;
const certificate = {
  key: 'INFO_PHOTO',
  label: '老人优待证',
  invitation: '点击上传《老人优待证》',
  note: '本人信息页照片',
  wanted: '请上传您的《老年优待证》',
} as const;

/** The photos that a kind of card asks for; one of the identity card at least. */
const wanted: Record<string, (typeof idCard | typeof portrait | typeof certificate)[]> = {
  [IcCardType.pupils]: [idCard, portrait],
  [IcCardType.elders]: [idCard, portrait, certificate],
  [IcCardType.love]: [idCard, portrait],
};

/** A cell for each photo that a kind of card asks for, by the names that an application has for them. */
export const photoCells = (cardType: string) =>
  (wanted[cardType] ?? [idCard]).map(({ key, ...texts }) => ({
    key,
    cell: withValues(new UpLoadCell(), texts),
  }));
