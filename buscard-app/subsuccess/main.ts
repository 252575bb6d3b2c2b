import { startCardResultPage } from '../../domain/results/startCardResultPage';

startCardResultPage({
  state: 'success',
  title: '提交成功',
  note: '工作人员会核实信息后进行相关\n挂失操作',
  buttons: [],
});
