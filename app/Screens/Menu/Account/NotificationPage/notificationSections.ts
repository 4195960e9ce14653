import type { NotificationGroup, NotificationSetting } from '@/foundation/records/profile';

export interface NotificationSection {
  type: NotificationGroup['type'];
  title: string;
  data: NotificationSetting[];
}

const EMPTY_SECTIONS: NotificationSection[] = [
  { type: 'Promotions', title: 'Promotions', data: [] },
  { type: 'ZelvaAuction', title: 'Zelva Auction', data: [] },
  { type: 'Transactions', title: 'Transactions', data: [] },
];

/** Each section takes the first group of its type, and stays as it was if there is none. */
export const withGroups = (groups: NotificationGroup[], sections = EMPTY_SECTIONS) =>
  sections.map((section) => {
    const group = groups.find(({ type }) => type === section.type);
    return group ? { ...section, data: group.notification ?? [] } : section;
  });
