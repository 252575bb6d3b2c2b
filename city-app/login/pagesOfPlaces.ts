/** Places that old links look for in the login page, though nobody logs in there. Each has a page of its own. */
export const pagesOfPlaces = new Map([
  ['addrlist', 'addrlist'],
  ['bindphone', 'bindphone'],
  ['editaddr', 'newaddr'],
  ['iccard', 'iccard'],
  ['newaddr', 'newaddr'],
  ['ticketdetail', 'ticketdetail'],
  ['ticketlist', 'ticketlist'],
  ['ticketlosestate=2', 'invalidticketlist'],
]);
