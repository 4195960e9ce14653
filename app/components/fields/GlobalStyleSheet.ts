import { StyleSheet } from 'react-native';
import { ColorCode } from '@/foundation/theme/colorCode';
import { FONTS } from '@/foundation/theme/typography';

/** Plain form and card styles, for forms that are not made of the shared fields. */
export const GlobalStyleSheet = StyleSheet.create({
  textInputStyle: { height: 50, color: ColorCode.title, ...FONTS.paragraph2 },
  container: { padding: 15 },
  formControl: {
    height: 50,
    borderWidth: 1,
    borderColor: ColorCode.borderColor,
    paddingHorizontal: 15,
  },
  activeInput: { borderColor: ColorCode.primary },
  label: { color: ColorCode.label, marginBottom: 8 },
  inputGroup: { marginBottom: 15 },
  row: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -5 },
  col50: { width: '50%', paddingHorizontal: 5 },
  col33: { width: '33.33%', paddingHorizontal: 5 },
  card: { marginBottom: 15, backgroundColor: ColorCode.white },
  cardHeader: { borderBottomWidth: 1, borderColor: ColorCode.borderColor, padding: 15 },
  cardBody: { padding: 15 },
  shadow: { boxShadow: '0 4px 4.65px rgba(0, 0, 0, 0.15)' },
});
