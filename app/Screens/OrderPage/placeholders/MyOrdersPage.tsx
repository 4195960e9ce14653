/*
 * Draws a sign-in form whose Login button goes straight to 'DrawerNavigation', whatever the fields
 * hold. Each input sits in a `Field`, which adds a label, a focus highlight and room for a
 * trailing control such as the eye button. The state kept here is whether the password is hidden
 * and, per field, whether it has the focus.
 */
import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Input, type InputProps } from '@/components/basics/Input';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { CustomButton } from '@/components/buttons/CustomButton';
import { Notice } from '@/components/content/Notice';
import { GlobalStyleSheet } from '@/components/fields/GlobalStyleSheet';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { IMAGES } from '@/foundation/theme/images';
import { color, radius, space } from '@/foundation/theme/tokens';

/** A placeholder that nothing links to. What is typed here is neither read nor sent. */
export function MyOrdersPage() {
  const { navigate } = useNavigate();
  // Starts out true, so the password is masked at first. The one flag drives the masking, the icon
  // and its label together; while it is true, the button offers to show the password.
  const [isHidden, setIsHidden] = useState(true);

  return (
    <Screen scroll narrow background="page">
      <Image source={IMAGES.logo} resizeMode="contain" style={styles.logo} />
      <Notice title="Welcome back!" message="Good to see you again." />
      <Field label="Username" placeholder="Type Username Here" />
      <Field label="Password" placeholder="Type Password Here" secureTextEntry={isHidden}>
        <IconButton
          icon={isHidden ? 'eye' : 'eyeOff'}
          label={isHidden ? 'Show password' : 'Hide password'}
          onPress={() => setIsHidden(!isHidden)}
        />
      </Field>
      <CustomButton title="Login" color={color.ink} onPress={() => navigate('DrawerNavigation')} />
      <View style={styles.forgotten}>
        <Text tone="secondary">Forgot password?</Text>
        <Text tone="link">Reset here</Text>
      </View>
      <Text tone="secondary" align="center">
        Don’t have an account?
      </Text>
      <CustomButton title="Register now" color={color.ink} outline />
    </Screen>
  );
}

/**
 * Whatever isn't `label` or `children` goes on to `Input`. That spread comes after the focus
 * handlers, so an `onFocus` or `onBlur` from a caller would replace them and stop the highlight.
 */
function Field({
  label,
  children,
  ...input
}: InputProps & { label: string; children?: ReactNode }) {
  // Kept per field, so moving from one input to the next turns one highlight off and the other on.
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View>
      <Text style={GlobalStyleSheet.label}>{label}</Text>
      <View
        style={[
          GlobalStyleSheet.formControl,
          styles.field,
          isFocused && GlobalStyleSheet.activeInput,
        ]}
      >
        <Input
          aria-label={label}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          {...input}
        />
        {children}
      </View>
    </View>
  );
}

/**
 * `field` comes after the shared form control in the style array, so its row layout and radius win
 * over the shared ones.
 */
const styles = StyleSheet.create({
  logo: { alignSelf: 'center', width: 160, height: 64, marginTop: space.xl },
  field: { flexDirection: 'row', alignItems: 'center', borderRadius: radius.md },
  forgotten: { flexDirection: 'row', justifyContent: 'space-between' },
});
