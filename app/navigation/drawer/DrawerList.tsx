import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Accordion } from '@/components/content/Accordion';
import { List } from '@/components/content/List';
import { ListRow } from '@/components/content/ListRow';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { startLiveChat } from '@/foundation/support/liveChat';
import { space } from '@/foundation/theme/tokens';
import { openStoreListing } from '@/platform/links';
import { BiometricModal, SuccessModal } from './biometricDialogs';
import type { DrawerLink, DrawerMenuItem } from './menuEntries';
import { useBiometricChoice } from './useBiometricChoice';

interface DrawerListProps {
  DrawerData: DrawerMenuItem[];
  onReportIssue: () => void;
}

/** Entries that lead somewhere, and groups of them, of which one at a time is open. */
export function DrawerList({ DrawerData, onReportIssue }: DrawerListProps) {
  const { navigate, closeDrawer } = useNavigate();
  const [expanded, setExpanded] = useState<string>();
  const biometrics = useBiometricChoice();

  const errands = {
    liveChat: startLiveChat,
    storeListing: openStoreListing,
    biometrics: biometrics.ask,
    issueReport() {
      setExpanded(undefined);
      onReportIssue();
    },
  };

  function follow({ opens }: DrawerLink) {
    closeDrawer();
    if (typeof opens === 'string') void errands[opens]();
    else navigate(...opens);
  }

  return (
    <View>
      <List>
        {DrawerData.map((entry) =>
          'subMenu' in entry ? (
            <Accordion
              key={entry.name}
              title={entry.name}
              icon={entry.icon}
              open={expanded === entry.name}
              onToggle={(open) => setExpanded(open ? entry.name : undefined)}
              contentStyle={styles.group}
            >
              <List>
                {entry.subMenu.map((link) => (
                  <LinkRow key={link.name} link={link} indented onPress={follow} />
                ))}
              </List>
            </Accordion>
          ) : (
            <LinkRow key={entry.name} link={entry} onPress={follow} />
          ),
        )}
      </List>
      <BiometricModal {...biometrics.question} />
      <SuccessModal {...biometrics.result} />
    </View>
  );
}

interface LinkRowProps {
  link: DrawerLink;
  indented?: boolean;
  onPress: (link: DrawerLink) => void;
}

/** A link without an icon is a quieter, smaller row. */
function LinkRow({ link, indented, onPress }: LinkRowProps) {
  const row = { title: link.name, onPress: () => onPress(link) };
  if (link.icon) return <ListRow {...row} icon={link.icon} titleVariant="bodyStrong" />;
  return (
    <ListRow
      {...row}
      tone="secondary"
      trailing={null}
      style={[styles.quiet, indented && styles.indented]}
    />
  );
}

const ROW_ICON = 22;

const styles = StyleSheet.create({
  group: { paddingHorizontal: 0, paddingBottom: space.sm },
  quiet: { minHeight: 0 },
  indented: { paddingLeft: space.lg + ROW_ICON + space.md },
});
