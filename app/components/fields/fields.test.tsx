/*
 * Tests the fields as a user meets them: found by label or role, typed into, pressed, and judged
 * by what shows and what the callbacks receive. It goes from the grouping of card numbers through
 * single text fields and both drop-downs to a whole form, where `useForm` supplies the props of
 * each field. The helpers at the top serve all groups, while the form's own helpers stand inside
 * its group.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { cloneElement, useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { pressBackKey } from '@/testing/backKey';
import { isHiddenFromRecording } from '@/testing/journal';
import { renderPart } from '@/testing/parts';
import { freezeTimers } from '@/testing/timers';
import { digitsOnly, matches, required, sameAs } from './checks';
import { PopoverDropDown, PrimaryDropDownTextInput } from './dropDowns';
import { formatCreditCardNumber } from './formatCreditCardNumber';
import { PrimaryTextInput } from './textInputs';
import { useDropDown } from './useDropDown';
import { useForm } from './useForm';

/**
 * Throws when no button has that name. The result must be awaited, or the next expectation may run
 * before the press is done.
 */
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
const input = (label: string) => screen.getByLabelText(label);
/**
 * Seven entries, more than the five that a text field suggests. The ids count from 0, so "02" has
 * the id 1.
 */
const choices = ['01', '02', '03', '04', '05', '06', '07'].map((text, id) => ({ id, text }));

// Gives the next test real timers even when one that froze them fails halfway.
afterEach(() => jest.useRealTimers());

// "4111-" is what remains when the 2 of "4111-2" is deleted. The dash has to go too, or it would
// be left hanging at the end.
test.each([
  ['4111', '4111'],
  ['41112', '4111-2'],
  ['4111-', '4111'],
  ['4111 2222 3333 4444', '4111-2222-3333-4444'],
  ['41x11-22', '4111-22'],
])('the card number "%s" is grouped as "%s"', (typed, grouped) => {
  expect(formatCreditCardNumber(typed)).toBe(grouped);
});

describe('a text field', () => {
  test('hands on a card number grouped, and stops at sixteen digits', async () => {
    const onChangeText = jest.fn();
    await renderPart(
      <PrimaryTextInput
        placeholder="Card"
        isCreditCard
        textInputConfiguration={{ onChangeText }}
      />,
    );
    // Seventeen digits: the last 5 must reach neither the display nor the callback.
    await userEvent.type(input('Card'), '41112222333344445');
    expect(input('Card')).toHaveDisplayValue('4111-2222-3333-4444');
    expect(onChangeText).toHaveBeenLastCalledWith('4111-2222-3333-4444');
  });

  test('hides a password until asked, and always from recordings', async () => {
    const { unmount } = await renderPart(
      <PrimaryTextInput placeholder="PIN" password textInputConfiguration={{}} />,
    );
    expect(input('PIN')).toHaveProp('secureTextEntry', true);
    await press('Show PIN');
    expect(input('PIN')).toHaveProp('secureTextEntry', false);
    // Showing the PIN on the screen must not show it in recordings.
    expect(isHiddenFromRecording()).toBe(true);
    await unmount();
    // The hiding outlasts the field for a moment, so the end of it is waited for and not expected
    // at once.
    expect(isHiddenFromRecording()).toBe(true);
    await waitFor(() => expect(isHiddenFromRecording()).toBe(false));
  });

  test('names its error to screen readers', async () => {
    const field = <PrimaryTextInput placeholder="City" textInputConfiguration={{}} />;
    const { rerender } = await renderPart(field);
    expect(input('City')).not.toHaveProp('aria-invalid', true);
    // The clone has the same type and position, so the mounted field is updated and not replaced.
    await rerender(cloneElement(field, { error: 'Please Enter City' }));
    expect(input('City')).toHaveProp('aria-invalid', true);
    // Compares with the id of the text on the screen, so a reference that leads nowhere fails.
    expect(input('City')).toHaveProp(
      'aria-describedby',
      screen.getByText('Please Enter City').props.id,
    );
  });

  test('with an action takes no typing', async () => {
    const edit = jest.fn();
    // The settings ask for an editable input on purpose: the action has to win over them.
    await renderPart(
      <PrimaryTextInput
        placeholder="Name"
        action="Edit"
        onPressAction={edit}
        textInputConfiguration={{ editable: true }}
      />,
    );
    await userEvent.type(input('Name'), 'Ann');
    await press('Edit Name');
    expect(input('Name')).toHaveDisplayValue('');
    expect(edit).toHaveBeenCalledTimes(1);
  });

  test('suggests five rows and hands back the whole entry', async () => {
    const choose = jest.fn();
    await renderPart(
      <PrimaryTextInput
        textInputConfiguration={{}}
        autoCompleteSerachData={choices}
        onPressAutoCompleteSerachHandler={choose}
      />,
    );
    expect(screen.getAllByRole('menuitem')).toHaveLength(5);
    await userEvent.press(screen.getByRole('menuitem', { name: '02' }));
    // The whole entry comes back, not just its text, so callers can rely on the id.
    expect(choose).toHaveBeenCalledWith({ id: 1, text: '02' });
  });

  test('explains itself for two seconds from the first tap', async () => {
    freezeTimers();
    await renderPart(<PrimaryTextInput highlights="On the back" textInputConfiguration={{}} />);
    const help = screen.getByRole('button', { name: 'Help' });
    await fireEvent.press(help);
    await act(() => jest.advanceTimersByTimeAsync(1500));
    // A second tap at 1500 ms must not start the time anew: the text goes at 2000 ms, where a
    // restart would keep it until 3500 ms.
    await fireEvent.press(help);
    expect(screen.getByText('On the back')).toBeOnTheScreen();
    await act(() => jest.advanceTimersByTimeAsync(500));
    expect(screen.queryByText('On the back')).toBeNull();
  });
});

describe('a drop-down field', () => {
  // Both pickers run through the same steps, since they share their props and differ in where the
  // choices stand.
  test.each([PrimaryDropDownTextInput, PopoverDropDown])('%p takes a choice', async (Field) => {
    // The hook needs a component around it. `list` brings the choices and the handlers, and the
    // chosen text returns to the field as `value`.
    function Month() {
      const [value, setValue] = useState('');
      const list = useDropDown(choices, ({ text }) => setValue(text));
      return <Field placeholder="Month" textInputConfiguration={{ value }} {...list} />;
    }
    await renderPart(<Month />);
    await press('Month');
    await userEvent.press(screen.getByRole('menuitem', { name: '03' }));
    // The button's name now holds the value, and the list must have closed after the choice.
    expect(screen.getByRole('button', { name: 'Month, 03' })).toBeCollapsed();
  });

  test.each([
    ['the back key', pressBackKey],
    [
      'the escape gesture',
      () => fireEvent(screen.getAllByRole('menuitem')[0]!, 'accessibilityEscape'),
    ],
  ])('answers %s with an empty record, and opens again on a press', async (_way, dismiss) => {
    const answer = jest.fn();
    // The choices are given from the start, so the pop-over is open without a press.
    await renderPart(
      <PopoverDropDown
        placeholder="Month"
        autoCompleteSerachData={choices}
        onPressDropDownTextInput={jest.fn()}
        onPressAutoCompleteSerachHandler={answer}
      />,
    );
    await dismiss();
    // Exactly one call, with one empty record: a dismissal may not be reported twice.
    expect(answer.mock.calls).toEqual([[{}]]);
    expect(screen.queryByRole('menuitem')).toBeNull();
    // The press handler is a mock that does nothing and the array is still the same, so the field
    // itself must open again.
    await press('Month');
    expect(screen.getAllByRole('menuitem')).toHaveLength(7);
  });
});

describe('a form', () => {
  // Shared by the tests of this group, hence cleared before each, or the calls of one would count
  // in the next.
  const onValid = jest.fn();
  beforeEach(() => onValid.mockClear());

  // Stands in both lists of the name field, so it is checked while typing as well as on submit.
  const noDigits = matches(/^\D+$/, 'No digits');

  // `name` feeds the initial value and can change on a rerender. `confirm` takes the third field
  // off the screen and skips it in the form, which must go together. The pattern for the PIN is
  // global on purpose: with a remembered position, every other check of a valid PIN would fail.
  function PinForm({ name = '', confirm = true }) {
    const form = useForm(
      {
        name: {
          label: 'Name',
          initial: name,
          checks: [noDigits],
          liveChecks: [noDigits],
        },
        pin: {
          label: 'PIN',
          format: digitsOnly,
          checks: [required('No PIN'), matches(/^\d{4}$/g, 'Four digits')],
        },
        again: {
          label: 'Again',
          password: true,
          skipped: !confirm,
          checks: [sameAs('pin', 'Not the same')],
        },
      },
      onValid,
    );
    return (
      <>
        <PrimaryTextInput {...form.field('name')} />
        <PrimaryTextInput {...form.field('pin')} />
        {confirm && <PrimaryTextInput {...form.field('again')} />}
        <Button title="Save" disabled={!form.isFilled} onPress={form.submit} />
      </>
    );
  }

  // The messages in the order in which they stand on the screen.
  const errors = () => screen.queryAllByRole('alert').map(({ children }) => children.join(''));

  // Replaces the whole text of each field in one change, as a paste over everything would. Each
  // change is awaited, so the next one meets the updated form.
  async function fill(texts: Record<string, string>) {
    for (const [label, text] of Object.entries(texts))
      await fireEvent.changeText(input(label), text);
  }

  test('tells the first fault of each field, and submits only when there is none', async () => {
    await renderPart(<PinForm />);
    expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
    // A name of one blank doesn't count as filled, so the button stays disabled although no field
    // is empty.
    await fill({ Name: ' ', PIN: '12', Again: '1234' });
    expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
    await fill({ Name: '7' });
    await press('Save');
    // "12" is too short and differs from "1234", so one wrong PIN gives a fault in two fields.
    expect(errors()).toEqual(['No digits', 'Four digits', 'Not the same']);
    expect(onValid).not.toHaveBeenCalled();

    // The focus takes away the error of this field alone.
    await fireEvent(input('PIN'), 'focus', {});
    expect(errors()).toEqual(['No digits', 'Not the same']);

    await fill({ Name: 'Ann', PIN: '1234' });
    await press('Save');
    expect(errors()).toEqual([]);
    expect(onValid.mock.calls).toEqual([[{ name: 'Ann', pin: '1234', again: '1234' }]]);
  });

  test('drops outer blanks, but not from a password, and leaves the field as it was typed', async () => {
    await renderPart(<PinForm />);
    // The blank after the repeated PIN counts, because that field is a password, so it differs
    // from "1234".
    await fill({ Name: ' Ann Lee ', PIN: '1234', Again: '1234 ' });
    await press('Save');
    expect(errors()).toEqual(['Not the same']);
    await fill({ Again: '1234' });
    await press('Save');
    expect(onValid.mock.calls).toEqual([[{ name: 'Ann Lee', pin: '1234', again: '1234' }]]);
    // The trimming applies to what is submitted, not to what the field shows.
    expect(input('Name')).toHaveDisplayValue(' Ann Lee ');
  });

  test('takes a pasted text as it looks, but a password as it is', async () => {
    await renderPart(<PinForm />);
    // The direction marks and the zero-width space vanish from the name, and its line break
    // becomes a blank. The password keeps its invisible character.
    await fill({ Name: '\u2068Ann\u2069\nLee\u200b', PIN: '1234', Again: '1234\u200b' });
    expect(input('Name')).toHaveDisplayValue('Ann Lee');
    expect(input('Again')).toHaveDisplayValue('1234\u200b');
  });

  test('checks while typing, and never shows a keystroke that it refused', async () => {
    await renderPart(<PinForm />);
    await fill({ Name: 'R2', PIN: '12' });
    // The format turns "12x" back into "12", the value the form already had, so nothing changes in
    // its state and the field must still drop the x.
    await fill({ PIN: '12x' });
    // Only the name has live checks: the PIN is too short as well, but says nothing before a
    // submit.
    expect(errors()).toEqual(['No digits']);
    expect(input('PIN')).toHaveDisplayValue('12');
  });

  test('takes a late initial value, but not over what was typed', async () => {
    await renderPart(<PinForm />);
    await screen.rerender(<PinForm name="Ann" />);
    expect(input('Name')).toHaveDisplayValue('Ann');
    // Emptying the field counts as typing, so the later "Bea" must not fill it again.
    await fill({ Name: '' });
    await screen.rerender(<PinForm name="Bea" />);
    expect(input('Name')).toHaveDisplayValue('');
  });

  test('neither waits for a skipped field nor checks it', async () => {
    // Left in the form, the empty third field would keep the button disabled and differ from the
    // PIN.
    await renderPart(<PinForm name="Ann" confirm={false} />);
    await fill({ PIN: '1234' });
    await press('Save');
    expect(onValid).toHaveBeenCalledTimes(1);
  });
});
