import { startOrderListPage } from '../../domain/orders/startOrderListPage';

startOrderListPage();
