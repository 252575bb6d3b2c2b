import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import type { Result } from './Result';
import { type ResultPageOptions, startResultPage } from './startResultPage';

/**
 * Starts the page at the end of an application for a card, or of the report of a lost one. The shell shows no way back:
 * the item in its title bar closes all pages above the card centre.
 */
export function startCardResultPage(known: Result, more: Partial<ResultPageOptions> = {}): void {
  setRightItem({ id: 'done', text: '完成' });
  const onMenuSelect = () => fire(new ModuleBackEvent('buscard-app/cardcenter.html'));
  startResultPage({ known, onMenuSelect, ...more });
}
