import { defineGlobals } from '../defineGlobals';

// A trigger (the path of a server call, or a bare trigger id) and the point task that it completes.
defineGlobals({
  taskconfig: {
    '23403004': '23403004',
    '/buscard/bind': '34581237',
    'buscard/virtual/QRCode': '59945514',
    'vcard/QRCode': '59945514',
    'trier/luck/ordering': '20365040',
    'trier/day/ordering': '10001',
    ewdws: '10002',
    'vcard/pay/result ': '06047819',
    'user/password/set': '44959712',
    'user/password/change': '44959712',
    '/user/icon/upload': '10004',
    'user/info/update': '10003',
  },
});
