import { html } from 'lit';
import { membership, privileges } from '../../contract/membership';
import { recommendGoods } from '../../domain/goods/recommendGoods';
import { appPlaces } from '../../domain/places/appPlaces';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { hideTitleBar } from '../../framework/runtime/phone/titleBar';
import { post } from '../../framework/server/post';
import { list } from '../../framework/server/sent';
import '../../framework/widgets/bars/SkuTitleBar';
import '../../framework/widgets/buttons/XTapButton';
import { rankingIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import { readMember, readPrivilege } from './Member';
import './MemberPanel';
import './PrivilegePanel';
import type { PrivilegePanel } from './PrivilegePanel';

/** The level that was chosen last, and what it brings. */
let chosen: { level: string; privileges?: PrivilegePanel['privileges'] } = { level: '' };

async function chooseLevel(level: string): Promise<void> {
  const choice: typeof chosen = { level };
  chosen = choice;
  page.list.redrawRows();
  const body = await post(privileges, { GRADE_CODE: level });
  choice.privileges = body ? list(body.LIST).map(readPrivilege) : 'failed';
  // Another level may have been chosen meanwhile: then this draws nothing new.
  page.list.redrawRows();
}

async function loadMember() {
  const body = await post(membership, {}, { cancelPrevious: true });
  if (!body) return undefined;
  const member = readMember(body);
  if (member.levels.some(({ code }) => code === member.level)) chooseLevel(member.level);
  else chosen = { level: '', privileges: [] };
  return member;
}

const open = (target: string) => fire(new ModuleLoadEvent(target));
const openRules = () => open(textGlobal('member_level_url'));

const page = startDetailPage({
  load: loadMember,
  show: (member) => html`
    <member-panel
      .member=${member}
      .chosen=${chosen.level}
      @choose=${({ detail }: CustomEvent<string>) => chooseLevel(detail)}
    ></member-panel>
    <div>
      <list-row
        .icon=${rankingIcon}
        label="绿色出行排名"
        value=${member.rankingText}
        arrow
        @click=${() => open(`${textGlobal('member_ranking_url')}?ranking=${member.ranking}`)}
      ></list-row>
    </div>
    <privilege-panel
      .privileges=${chosen.privileges}
      @open=${({ detail }: CustomEvent<string>) => open(detail)}
      @retry=${() => chooseLevel(chosen.level)}
    ></privilege-panel>
  `,
  above: html`<sku-title-bar heading="会员中心">
    <x-tap-button kind="bar" @click=${openRules}>等级规则</x-tap-button>
  </sku-title-bar>`,
  recommended: recommendGoods('会员推荐'),
  // It shows a month's standing; only another user's is new.
  refreshOnResume: false,
  onMenuSelect: openRules,
  places: appPlaces,
});
hideTitleBar();
