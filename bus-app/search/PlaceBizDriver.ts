import { getPosition } from '../../domain/bus/host/getPosition';
import { pageParameters } from '../../domain/bus/pageAddress';
import { PlaceSearchBizDriver } from '../../domain/bus/search/PlaceSearchBizDriver';
import { ROUTE_END_KEYS, ROUTE_START_KEYS } from '../../domain/bus/storeKeys';
import { writeLocal } from '../../framework/runtime/store/localStore';
import { toast } from '../../framework/runtime/toast';
import { placeNameAt } from './placeNameAt';

/** Lets the user choose an end of a way, or the place of a saved address. */
export class PlaceBizDriver extends PlaceSearchBizDriver {
  private sought = '';

  /** The page below may be loaded anew when it shows again: it gets the way's other end back, too. */
  onPageStart(): void {
    const parameters = pageParameters();
    for (const { name, location } of [ROUTE_START_KEYS, ROUTE_END_KEYS]) {
      const otherEnd = parameters[location];
      if (!otherEnd) continue;
      writeLocal(name, parameters[name] ?? '');
      writeLocal(location, otherEnd);
    }
  }

  override find(text: string, pageIndex: number, quiet: boolean) {
    this.sought = text;
    return super.find(text, pageIndex, quiet);
  }

  readonly chooseOwnPosition = async (): Promise<void> => {
    const { sought } = this;
    const position = await getPosition();
    const name = position && (await placeNameAt(position));
    // Who did not want to wait types a name.
    if (sought !== this.sought) return;
    if (!name) {
      toast('定位失败');
      return;
    }
    const { latitude: lat, longitude: lng } = position;
    this.choose({ place: { NAME: name, IMGURL: 'icon-station', LOCATION: { lng, lat } } });
  };
}
