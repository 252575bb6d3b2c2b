import { html } from 'lit';
import { staffStoreList } from '../../contract/goods';
import { cartItem } from '../../domain/checkout/cartItem';
import { appPlaces } from '../../domain/places/appPlaces';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import './StaffMallStoreCell';
import { readStore } from './Store';

startListPage({
  ...cartItem,
  call: staffStoreList,
  read: readStore,
  row: (store) => html`<staff-mall-store-cell .store=${store}></staff-mall-store-cell>`,
  look: 'cards',
  places: appPlaces,
});
