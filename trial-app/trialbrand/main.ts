import { html } from 'lit';
import { type TrialBrand, trialBrand, trialGoods } from '../../contract/trials';
import { readGoodsCard } from '../../domain/goods/readGoodsCard';
import { appPlaces } from '../../domain/places/appPlaces';
import { trialSkuCell } from '../../domain/trials/trialSkuCell';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { post } from '../../framework/server/post';
import { list, type Sent, text } from '../../framework/server/sent';
import { aboveList, startListPage } from '../../framework/widgets/lists/startListPage';
import '../../framework/widgets/pictures/AbsAdWithoutUrl';

const BRAND_ID = new URLSearchParams(location.search).get('brandid') ?? '';
const ofBrand: { BRAND_ID?: string } = { BRAND_ID };

const banner = (pictures: string[], targets: string[] = []) =>
  html`<abs-ad-without-url
    adHeight="400"
    .pictures=${pictures}
    .targets=${targets}
  ></abs-ad-without-url>`;

let brand: Sent<TrialBrand> | undefined;

async function loadBrand(): Promise<boolean> {
  const answer = await post(trialBrand, { BRAND_ID }, aboveList);
  brand = answer ?? brand ?? {};
  const name = text(brand.NAME);
  if (name) setTitle(name);
  const images = list(brand.IMAGES);
  page.above = images.length
    ? banner(
        images.map(({ IMAGE_ADDR }) => text(IMAGE_ADDR)),
        images.map(({ IMAGE_GOTO }) => text(IMAGE_GOTO)),
      )
    : undefined;
  return Boolean(answer);
}

const page = startListPage({
  call: trialGoods,
  own: ofBrand,
  read: readGoodsCard,
  row: (goods) => trialSkuCell(goods),
  look: 'grid',
  // Its place is kept until the brand is here.
  above: banner(['']),
  loadAbove: loadBrand,
  places: appPlaces,
});
