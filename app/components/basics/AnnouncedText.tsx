import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { alertRole } from '@/platform/screenReader';
import { Text, type TextProps } from './Text';

interface AnnouncedTextProps extends TextProps {
  children: string;
}

/** A text that the screen reader speaks when it appears or changes. */
export function AnnouncedText(props: AnnouncedTextProps) {
  useAnnouncement(props.children);
  return <Text role={alertRole} {...props} />;
}
