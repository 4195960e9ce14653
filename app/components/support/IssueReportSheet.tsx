import { Sheet } from '@/components/overlays/Sheet';
import { HotjarWebviewComponent } from './HotjarWebviewComponent';

interface Props {
  open: boolean;
  onClose: () => void;
  /** Another survey than the general one. */
  hotJarURL?: string;
}

export function IssueReportSheet({ open, onClose, hotJarURL }: Props) {
  return (
    <Sheet
      open={open}
      onClose={onClose}
      label="Report An Issue"
      height="50%"
      scroll={false}
      closeOnDragDown={false}
    >
      <HotjarWebviewComponent hotJarURL={hotJarURL} />
    </Sheet>
  );
}
