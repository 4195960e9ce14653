/*
 * Shows the notification settings in titled groups, with a switch for each setting.
 * `useNotifications` owns the data and the requests, and this page only picks what to draw: a
 * retry, a skeleton or the sections. A pressed switch passes its whole item back through
 * `onToggle`, and its id stays in `changingIds` until that change is over.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Switch } from '@/components/choices/Switch';
import { FailedState } from '@/components/content/EmptyState';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { NotificationSetting } from '@/foundation/records/profile';
import { color, space } from '@/foundation/theme/tokens';
import { AccountHeader } from '../AccountHeader';
import { RowGroup } from '../RowGroup';
import type { NotificationSection } from './notificationSections';
import { useNotifications } from './useNotifications';

export function NotificationPage() {
  const texts = useLocalization().localize.notification;
  const { sections, hasFailed, reload, changingIds, toggle } = useNotifications();

  // The three states exclude each other: `hasFailed` is true only without sections, and the
  // skeleton needs both to be missing. A later reload that fails therefore leaves the shown
  // sections in place.
  return (
    <Screen
      scroll
      narrow
      background="page"
      header={<AccountHeader title={texts.manageNotifications} />}
    >
      {hasFailed && <FailedState onRetry={reload} />}
      {!hasFailed && !sections && <NotificationSkeleton />}
      {sections?.map((section) => (
        <NotificationWidget
          key={section.type}
          {...section}
          changingIds={changingIds}
          onToggle={toggle}
        />
      ))}
    </Screen>
  );
}

/**
 * One list of changing ids serves all the sections, so a widget looks up only its own items in it.
 */
interface WidgetProps extends NotificationSection {
  changingIds: NotificationSetting['id'][];
  onToggle: (item: NotificationSetting) => void;
}

function NotificationWidget({ title, data, changingIds, onToggle }: WidgetProps) {
  const texts = useLocalization().localize.notification;
  // An empty section keeps its title and says that it has nothing, so the page has the same
  // sections whatever the response held.
  if (data.length === 0) {
    return (
      <RowGroup title={title}>
        <Text tone="secondary" style={styles.none}>
          {texts.noneInSection}
        </Text>
      </RowGroup>
    );
  }

  // The switch shows the last known value and does not flip on its own: it is disabled beside a
  // spinner until the change is over, which also prevents a second press for the same id.
  // `Boolean` turns a missing `isEnabled` into off.
  return (
    <RowGroup title={title}>
      {data.map((item) => (
        <View key={item.id} style={styles.row}>
          <View style={styles.words}>
            <Text>{item.name}</Text>
            {item.description ? (
              <Text variant="caption" tone="secondary">
                {item.description}
              </Text>
            ) : null}
          </View>
          <View aria-hidden style={styles.spinner}>
            {changingIds.includes(item.id) && <ActivityIndicator color={color.accent} />}
          </View>
          <Switch
            label={item.name}
            value={Boolean(item.isEnabled)}
            disabled={changingIds.includes(item.id)}
            onChange={() => onToggle(item)}
          />
        </View>
      ))}
    </RowGroup>
  );
}

/**
 * Three placeholders stand for the three sections, so the page moves less when they arrive.
 */
function NotificationSkeleton() {
  return (
    <Skeleton style={styles.skeleton}>
      {[0, 1, 2].map((section) => (
        <View key={section} style={styles.section}>
          <Bone width={120} />
          <Bone height={128} />
        </View>
      ))}
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
  },
  words: { flex: 1 },
  // Its place is kept free, so that the texts don't wrap anew at every change.
  spinner: { width: 20 },
  none: { padding: space.lg },
  skeleton: { gap: space.xl, paddingTop: space.xs },
  section: { gap: space.md },
});
