import { configurationList, uploadTarget } from '../../contract/system';
import { answer, type CityPart } from './answer';

/** Settings for all phones, and where photos go. */
export const system: CityPart = (city) => [
  answer(configurationList, () => {
    // The slots that take their ads from the shell's ad service.
    const LIST = [{ CONFIG_KEY: 'AD_CONFIG', CONFIG: JSON.stringify(['app_card_payment_success_big']) }];
    return { COUNT: LIST.length, LIST };
  }),
  // Pages make the address http://BUCKET.END_POINT/DIR/… of it, and browsers look for *.localhost at home.
  answer(uploadTarget, () => ({
    BUCKET: 'photos',
    END_POINT: `localhost:${new URL(city.url).port}`,
    DIR: 'desk/photos',
  })),
];
