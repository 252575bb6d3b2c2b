import { html } from 'lit';
import { icCardList } from '../../contract/cards';
import { readICCard } from '../../domain/cards/ICCard';
import { icCardBar, icCardRow } from '../../domain/cards/icCardRows';
import { appPlaces } from '../../domain/places/appPlaces';
import '../../framework/widgets/lists/NoData';
import { startListPage } from '../../framework/widgets/lists/startListPage';

startListPage({
  call: icCardList,
  read: readICCard,
  row: icCardRow,
  look: 'cards',
  empty: html`<no-data kind="card"></no-data>`,
  below: icCardBar,
  refreshOnResume: true,
  places: appPlaces,
});
