/*
 * Offers a row for reporting an issue, logs the tap and opens the sheet for it. The sheet is
 * mounted beside the row and not under its condition, so it stays open if the row is withdrawn
 * meanwhile.
 */
import { useIsInFront } from '@/components/basics/useIsInFront';
import { ListRow } from '@/components/content/ListRow';
import { useSheet } from '@/components/overlays/useSheet';
import { IssueReportSheet } from '@/components/support/IssueReportSheet';
import { useIssueReportOffered } from '@/components/support/useIssueReportOffered';
import { uxCamLogEvent } from '@/foundation/analytics/uxCamEvents';

/** The row that closes the feed, and the survey that it opens. */
export function HotjarBadgeButton() {
  const isOffered = useIssueReportOffered(useIsInFront());
  const survey = useSheet();

  function onPressHotjarOpen() {
    uxCamLogEvent('hotjar_survey', { visited_screen: 'HomePage' });
    survey.open();
  }

  return (
    <>
      {isOffered && <ListRow icon="settings" title="Report an Issue" onPress={onPressHotjarOpen} />}
      <IssueReportSheet open={survey.isOpen} onClose={survey.close} />
    </>
  );
}
