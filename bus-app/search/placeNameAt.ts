import type { HostPosition } from '../../domain/bus/host/Native';
import { textGlobal } from '../../framework/runtime/globals';
import { loadScript } from '../../framework/runtime/loadScript';
import { within } from '../../framework/runtime/within';

/** The part of the map service's script that this page uses. */
interface MapService {
  service(name: 'AMap.Geocoder', ready: () => void): void;
  Geocoder: new (options: {
    extensions: 'all';
  }) => {
    getAddress(
      position: [longitude: string, latitude: string],
      answer: (status: string, result: { info?: string; regeocode?: { formattedAddress?: string } }) => void,
    ): void;
  };
}

declare global {
  interface Window {
    AMap?: MapService;
  }
}

const PATIENCE = 8000;

async function addressOf({ longitude, latitude }: HostPosition): Promise<string | undefined> {
  const key = encodeURIComponent(textGlobal('mapKey'));
  if (!window.AMap) await loadScript(`https://webapi.amap.com/maps?v=1.3&key=${key}&plugin=AMap.ToolBar`);
  const { AMap } = window;
  return new Promise((resolve) => {
    AMap?.service('AMap.Geocoder', () => {
      new AMap.Geocoder({ extensions: 'all' }).getAddress([longitude, latitude], (status, result) =>
        resolve(
          status === 'complete' && result.info === 'OK' ? result.regeocode?.formattedAddress : undefined,
        ),
      );
    });
  });
}

/** The address at a position: the phone's own word, else the map service's; undefined when neither has one. */
export async function placeNameAt(position: HostPosition): Promise<string | undefined> {
  if (position.add) return position.add;
  return within(PATIENCE, addressOf(position)).catch(() => undefined);
}
