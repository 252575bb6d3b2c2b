import type { IconNode } from 'lucide';
import { aboutIcon, cardIcon, recordIcon, serviceIcon, settingIcon } from './icons';

const byName: Record<string, IconNode> = {
  'icon-aboutus': aboutIcon,
  'icon-card': cardIcon,
  'icon-custmerservice': serviceIcon,
  'icon-setting': settingIcon,
};

/** The icon of a configured row, which names it as a text. */
export const iconNamed = (name: string): IconNode => byName[name] ?? recordIcon;
