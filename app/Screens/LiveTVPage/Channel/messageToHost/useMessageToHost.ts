/*
 * Takes a typed message from draft to request. Sending either opens the contact sheet, for a guest
 * who has given no contact yet, or goes straight to the post; accepting a contact in the sheet
 * stores it, closes the sheet and posts the waiting text. The text, the stored contact and the
 * state of the sheet are held here, while a route parameter can open the sheet as well.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useDraft } from '@/foundation/drafts';
import { useOneAtATime } from '@/foundation/hooks/useOneAtATime';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import type { GuestSheetParams } from '@/foundation/navigation/params/liveTv';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { getEmailId } from '@/foundation/storage/accessors';
import { GetProfileDataAction } from '@/state/actions/account';
import { MessageToHostAPIAction, MessageToHostAPIClearAction } from '@/state/actions/liveTv';
import { useAppDispatch } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { isCustomer, useAuth } from '@/state/signInFlag';
import { useRequest } from '@/state/useRequest';

export type MessageToHost = ReturnType<typeof useMessageToHost>;

/** A customer writes under their e-mail address; a guest is asked for a contact, once. */
export function useMessageToHost({ openPopup, email }: GuestSheetParams) {
  const { validation } = useLocalization().localize.liveTV;
  const dispatch = useAppDispatch();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { navigate } = useNavigate();
  const { isLoggedIn } = useAuth();
  const [text, setText] = useDraft('message to the host', 'text', '');
  const [error, setError] = useState<string>();
  // Outlives a message, so a guest's second one goes out without the sheet, and is dropped at
  // sign-out.
  const [guestContact, setGuestContact] = useState<string>();
  const [isAsking, setIsAsking] = useState(false);
  const { run, busy } = useOneAtATime();

  const request = useRequest(MessageToHostAPIAction, {
    onSuccess: ({ result, payload }) => {
      dispatch(MessageToHostAPIClearAction());
      // A reply without a message leaves the draft as it is.
      if (!result.message) return;
      showSnackbar(result.message, { length: 'long', maxLines: 2 });
      // Compares with the text that was sent: whatever was typed while the request ran stays in
      // the draft.
      setText((typed) => (typed === payload.userComments ? '' : typed));
    },
  });

  useOnFocus(() => setError(undefined));
  useOnSignOut(() => setGuestContact(undefined));

  // Takes the contact as an argument because a state set in the same tap does not show in
  // `guestContact` until the next render.
  async function post(contact: string | undefined) {
    if (text === '') return setError(validation.emptyMessage);
    await run('message', async () => {
      // The host answers to the account's address, which may have changed since the sign-in.
      if (isLoggedIn) await dispatch(GetProfileDataAction());
      // The session has ended meanwhile, and the shopper is told that nothing was sent.
      if (isLoggedIn && !isCustomer()) return;
      // A customer's stored address is used in place of `contact`, and an empty or null one
      // becomes undefined.
      const customerEmailAddress = isLoggedIn ? (await getEmailId()) || undefined : contact;
      await request.send({ userComments: text, customerEmailAddress });
    });
  }

  function send() {
    Keyboard.dismiss();
    // An empty text skips the sheet, so that guests too get the error from the post.
    if (text !== '' && !isLoggedIn && guestContact === undefined) setIsAsking(true);
    else void post(guestContact);
  }

  // The sheet opens by state or by route parameter, so both are reset; otherwise the parameter
  // would hold it open.
  function closeSheet() {
    setIsAsking(false);
    if (openPopup === 'open') navigation.setParams({ openPopup: 'close' });
  }

  function acceptContact(contact: string) {
    setGuestContact(contact);
    closeSheet();
    void post(contact);
  }

  function openWebPage(title: string, link: string, typedContact: string) {
    closeSheet();
    navigate('StaticWeb', { title, link, fromScreen: 'LIVETV', email: typedContact });
  }

  return {
    text,
    setText,
    error,
    clearError: () => setError(undefined),
    send,
    pending: busy,
    isSheetOpen: !isLoggedIn && (isAsking || openPopup === 'open'),
    returnedContact: email,
    closeSheet,
    acceptContact,
    openWebPage,
  };
}
