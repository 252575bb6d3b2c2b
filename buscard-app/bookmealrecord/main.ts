import { html, nothing } from 'lit';
import { mealRecords } from '../../contract/meals';
import '../../domain/meals/BookCell';
import { cancelBooking } from '../../domain/meals/cancelBooking';
import { appPlaces } from '../../domain/places/appPlaces';
import '../../framework/widgets/buttons/XTapButton';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { type BookingRecord, readBookMonth } from './BookingRecord';

async function cancel(record: BookingRecord): Promise<void> {
  const isCancelled = await cancelBooking(record.id, record.date);
  if (isCancelled) {
    record.state = 'cancelled';
    page.list.redrawRows();
  } else if (isCancelled === false) page.list.refreshAllPages();
}

const renderState = (record: BookingRecord) => {
  if (record.state === 'cancelled') return html`<span class="second">已取消</span>`;
  if (record.state === 'done') return html`<span class="second">已完成</span>`;
  return html`<x-tap-button small kind="plain" ?disabled=${!record.canCancel} .act=${() => cancel(record)}>
    取消订单
  </x-tap-button>`;
};

const renderMeal = (record: BookingRecord) => html`<book-cell
  day=${record.day}
  place=${record.place}
  name=${record.name}
  price=${record.price}
>
  ${renderState(record)}
</book-cell>`;

const page = startListPage({
  call: mealRecords,
  read: readBookMonth,
  row(record, _, previous) {
    const hasMeals = 'id' in record;
    return html`
      ${record.month === previous?.month ? nothing : html`<h2>${record.month}${hasMeals ? nothing : html`<span>没有订餐</span>`}</h2>`}
      ${hasMeals ? renderMeal(record) : nothing}
    `;
  },
  look: 'groups',
  empty: '还没有订餐',
  places: appPlaces,
});
