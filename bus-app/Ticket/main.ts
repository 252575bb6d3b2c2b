import { startOlderSpentPage } from './startOlderSpentPage';

startOlderSpentPage();
