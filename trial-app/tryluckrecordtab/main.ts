import { startDrawRecordsPage } from '../../domain/trials/startDrawRecordsPage';

startDrawRecordsPage();
