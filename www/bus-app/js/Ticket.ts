import { startOlderSpentPage } from '../../../bus-app/Ticket/startOlderSpentPage';
import { startInOlderDocument } from './startInOlderDocument';

startInOlderDocument(startOlderSpentPage);
