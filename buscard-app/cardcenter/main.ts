import { openApplyPage, openRecordPage } from '../../domain/cards/openCardPages';
import { appPlaces } from '../../domain/places/appPlaces';
import { startPage } from '../../framework/page/startPage';
import { CardCenterView } from './CardCenterView';

const view = new CardCenterView();
view.actions = { openApplyPage, openRecordPage };
startPage({ view, places: appPlaces, dropRepeatedAddress: true });
