import { startCardResultPage } from '../../domain/results/startCardResultPage';

startCardResultPage('支付成功', '工作人员正在核实信息进行卡片办理\n请您耐心等待');
