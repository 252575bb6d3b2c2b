import { html } from 'lit';
import type { MenuBean } from '../../framework/runtime/phone/titleBar';
import '../../framework/widgets/bars/ScrollMenu';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';

const ALL: MenuBean = { id: '', text: '全部' };

/** The choice of a category above a list of goods. */
export class CategoryMenu {
  private chosen = ALL;

  constructor(private readonly list: () => Pick<SPullPanel<unknown>, 'reloadFirstPage' | 'style'>) {}

  /** Whose goods are listed; empty for those of all. */
  get id(): string {
    return String(this.chosen.id);
  }

  get name(): string {
    return (this.id && this.chosen.text) || '';
  }

  private readonly choose = ({ target, detail }: CustomEvent<MenuBean>): void => {
    if (detail.id === this.chosen.id) return;
    this.chosen = detail;
    // The goods leave the screen; the menu must not move away from under the finger.
    const pictures = (target as Element).previousElementSibling;
    const top = Math.min(scrollY, pictures?.clientHeight ?? 0);
    const list = this.list();
    list.style.minHeight = `${top + innerHeight}px`;
    scrollTo(0, top);
    list.reloadFirstPage();
  };

  /** It stays in reach while the goods scroll. */
  render(categories: readonly MenuBean[]) {
    return html`<scroll-menu
      style="position: sticky; z-index: 1; top: 0"
      .items=${[ALL, ...categories]}
      @menu-select=${this.choose}
    ></scroll-menu>`;
  }
}
