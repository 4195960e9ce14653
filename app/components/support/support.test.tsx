import { fireEvent, render, screen } from '@testing-library/react-native';
import { AppConfiguration } from '@/foundation/configuration';
import { webView } from '@/testing/facilities/webView';
import { told } from '@/testing/journal';
import { HotjarWebviewComponent } from './HotjarWebviewComponent';
import { StartSalesforceChat } from './StartSalesforceChat';

test("the chat starts on the deployment's account, with a form that maps to a contact", async () => {
  await render(<StartSalesforceChat />);
  await fireEvent.press(screen.getByRole('button', { name: 'Chat with us' }));

  const labels = ['First Name', 'Last Name', 'Email', 'Postal Code'];
  expect(told('liveChat', 'startChat')).toMatchObject([
    [
      {
        chatConfig: { orgId: AppConfiguration.salesforceChatOrgId },
        preChatDatas: labels.map((label) => ({ label, isRequired: label !== 'Postal Code' })),
        prechatEntitiesData: [{ entityFieldMaps: labels.map((label) => ({ label })) }],
      },
    ],
  ]);
});

test('the issue report opens the default survey, follows another, and keeps it', async () => {
  const { issueSurveyURL, auctionSurveyURL } = AppConfiguration;
  await render(<HotjarWebviewComponent />);
  expect(screen.getByRole('heading', { name: 'Report An Issue' })).toBeOnTheScreen();
  expect(webView().url).toBe(issueSurveyURL);

  await screen.rerender(<HotjarWebviewComponent hotJarURL={auctionSurveyURL} />);
  expect(webView().url).toBe(auctionSurveyURL);

  await screen.rerender(<HotjarWebviewComponent hotJarURL="" />);
  expect(webView().url).toBe(auctionSurveyURL);
});
