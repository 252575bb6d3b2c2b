import { startWalletPage } from '../../domain/wallet/startWalletPage';

startWalletPage();
