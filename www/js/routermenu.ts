import { defineGlobals } from '../defineGlobals';

defineGlobals({
  CART: 'cart',
  LOSE_TICKET: 'loseticket',
  BOOK_MEAL_LIST: 'bookmeallist',
  BLUE_QUESTION_MARK: 'bluequestionmark',
  SHARE: 'share',
  CONSUME_RECORD: 'consumerecord',
});
