import { AppConfiguration } from '@/foundation/configuration';

export interface ShowSlot {
  /** "02:00 AM" */
  time: string;
  name: string;
  hostName: string;
  thumbImage: string[];
}

const picture = (name: string) => `${AppConfiguration.deepLinkBseUrl}/media/products/${name}.webp`;

const RINGS = ['ring-solitaire-diamond-round-gold-left', 'ring-trilogy-emerald-oval-rose-low'];
const WATCHES = ['watch-metal-gold-forest', 'watch-leather-cognac-rose-navy'];
const BAGS = ['bag-flap-burgundy-gold', 'bag-quilted-ivory-gold'];

const slot = (time: string, name: string, pictures: string[]): ShowSlot => ({
  time,
  name,
  hostName: 'Nora Ellis & Daniel Reyes',
  thumbImage: pictures.map(picture),
});

/** The shows by day of the month. A placeholder: the back end serves no schedule. */
export const ProgramGuidedat: Partial<Record<number, ShowSlot[]>> = {
  21: [
    slot('10:00 AM', 'Morning Gems', RINGS),
    slot('02:00 AM', 'Watches After Dark', WATCHES),
    slot('03:00 AM', 'The Handbag Edit', BAGS),
    slot('03:00 AM', 'Morning Gems', RINGS),
  ],
};

/** The days of the month from Sunday to Saturday. They run on into the next month. */
export const weekOf = (today: Date) =>
  Array.from({ length: 7 }, (_, weekday) => {
    const day = today.getDate() - today.getDay() + weekday;
    return new Date(today.getFullYear(), today.getMonth(), day).getDate();
  });

/** The start of the hour, in the form of a slot's `time`. */
export function hourText(now: Date) {
  const hours = now.getHours();
  return `${String(hours % 12 || 12).padStart(2, '0')}:00 ${hours < 12 ? 'AM' : 'PM'}`;
}
