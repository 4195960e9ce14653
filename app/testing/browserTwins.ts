/*
 * Wherever a facility is used, TypeScript reads only the phone's side of it. This makes it check
 * that each browser twin offers the same.
 */
type Twins<Phone, Browser extends Phone> = [Phone, Browser];

/** For a twin whose components take fewer props. */
type SameNames<Phone, Browser extends Record<keyof Phone, unknown>> = [Phone, Browser];

export type BrowserTwins = [
  SameNames<
    typeof import('@/platform/addressAutofill'),
    typeof import('@/platform/addressAutofill.web')
  >,
  Twins<typeof import('@/platform/backKey'), typeof import('@/platform/backKey.web')>,
  Twins<typeof import('@/platform/caret'), typeof import('@/platform/caret.web')>,
  Twins<typeof import('@/platform/cutOff'), typeof import('@/platform/cutOff.web')>,
  Twins<typeof import('@/platform/device'), typeof import('@/platform/device.web')>,
  Twins<typeof import('@/platform/focus'), typeof import('@/platform/focus.web')>,
  Twins<
    typeof import('@/platform/hardwareKeyboard'),
    typeof import('@/platform/hardwareKeyboard.web')
  >,
  Twins<typeof import('@/platform/HitArea'), typeof import('@/platform/HitArea.web')>,
  Twins<typeof import('@/platform/incomingLinks'), typeof import('@/platform/incomingLinks.web')>,
  Twins<
    typeof import('@/platform/firebase/firebase'),
    typeof import('@/platform/firebase/firebase.web')
  >,
  Twins<
    typeof import('@/platform/liveChat/liveChat'),
    typeof import('@/platform/liveChat/liveChat.web')
  >,
  SameNames<typeof import('@/platform/keyboard'), typeof import('@/platform/keyboard.web')>,
  Twins<typeof import('@/platform/keptChoices'), typeof import('@/platform/keptChoices.web')>,
  Twins<typeof import('@/platform/tabStore'), typeof import('@/platform/tabStore.web')>,
  Twins<typeof import('@/platform/listRoles'), typeof import('@/platform/listRoles.web')>,
  Twins<typeof import('@/platform/listScroll'), typeof import('@/platform/listScroll.web')>,
  Twins<typeof import('@/platform/lowWindow'), typeof import('@/platform/lowWindow.web')>,
  Twins<typeof import('@/platform/network'), typeof import('@/platform/network.web')>,
  Twins<typeof import('@/platform/notifications'), typeof import('@/platform/notifications.web')>,
  Twins<typeof import('@/platform/orientation'), typeof import('@/platform/orientation.web')>,
  Twins<typeof import('@/platform/otherTabs'), typeof import('@/platform/otherTabs.web')>,
  Twins<typeof import('@/platform/pageTitle'), typeof import('@/platform/pageTitle.web')>,
  Twins<
    typeof import('@/platform/payments/paymentSheets'),
    typeof import('@/platform/payments/paymentSheets.web')
  >,
  Twins<typeof import('@/platform/quickActions'), typeof import('@/platform/quickActions.web')>,
  Twins<typeof import('@/platform/screenReader'), typeof import('@/platform/screenReader.web')>,
  Twins<typeof import('@/platform/secureStore'), typeof import('@/platform/secureStore.web')>,
  Twins<
    typeof import('@/platform/sessionRecording/sessionRecording'),
    typeof import('@/platform/sessionRecording/sessionRecording.web')
  >,
  Twins<
    typeof import('@/platform/social/socialSignIn'),
    typeof import('@/platform/social/socialSignIn.web')
  >,
  Twins<typeof import('@/platform/share'), typeof import('@/platform/share.web')>,
  Twins<typeof import('@/platform/touchStarts'), typeof import('@/platform/touchStarts.web')>,
  Twins<typeof import('@/platform/video/Video'), typeof import('@/platform/video/Video.web')>,
  Twins<
    typeof import('@/platform/speech/recogniser'),
    typeof import('@/platform/speech/recogniser.web')
  >,
  Twins<
    typeof import('@/components/media/CachedImage'),
    typeof import('@/components/media/CachedImage.web')
  >,
  Twins<typeof import('@/platform/splash'), typeof import('@/platform/splash.web')>,
  Twins<
    typeof import('@/platform/webView/WebView'),
    typeof import('@/platform/webView/WebView.web')
  >,
  Twins<
    typeof import('@/platform/webView/cookies'),
    typeof import('@/platform/webView/cookies.web')
  >,
  Twins<
    typeof import('@/Screens/HomePage/widgets/TextGradient'),
    typeof import('@/Screens/HomePage/widgets/TextGradient.web')
  >,
];
