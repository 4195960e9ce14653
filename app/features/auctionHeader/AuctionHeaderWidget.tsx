/*
 * Lays out a back button, an optional title and a pill that opens all auctions, in a bar whose
 * back action a page can replace.
 */
import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { AuctionsPill } from '@/components/headers/AuctionsPill';
import { HeaderBar, HeaderTitle } from '@/components/headers/HeaderBar';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { useAuctionNavigation } from './useAuctionNavigation';

interface AuctionHeaderProps {
  title?: string | null;
  back?: boolean;
  /** In place of going back one page. */
  onPressBack?: () => void;
}

/** The header of the auction account pages. Its pill leads to all auctions. */
export function AuctionHeaderWidget({ title, back = true, onPressBack }: AuctionHeaderProps) {
  const { goBack } = useNavigate();
  const { showAllAuctions } = useAuctionNavigation();
  // A handler from the page wins over `goBack` and replaces it entirely, so such a page has to
  // leave by itself. The button calls `leave()` without arguments, which keeps the press event
  // from reaching either function.
  const leave = onPressBack ?? goBack;

  return (
    <HeaderBar
      start={back && <IconButton icon="back" label="Back" onPress={() => leave()} />}
      end={<AuctionsPill title="$1 Auctions" style={styles.pill} onPress={showAllAuctions} />}
    >
      {title ? <HeaderTitle title={title} /> : null}
    </HeaderBar>
  );
}

const styles = StyleSheet.create({ pill: { marginRight: space.sm } });
