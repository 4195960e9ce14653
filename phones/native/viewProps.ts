/* Values that a phone refuses or silently ignores, though a browser and Jest accept them. */
const words = (text: string) => text.split(' ');

const choices: Record<string, string[]> = {
  position: words('static relative absolute'),
  display: words('flex none contents'),
  overflow: words('visible hidden scroll'),
  flexDirection: words('row column row-reverse column-reverse'),
  flexWrap: words('wrap nowrap wrap-reverse'),
  alignItems: words('flex-start flex-end center stretch baseline'),
  alignSelf: words('auto flex-start flex-end center stretch baseline'),
  justifyContent: words('flex-start flex-end center space-between space-around space-evenly'),
  pointerEvents: words('auto none box-none box-only'),
  textAlign: words('auto left right center justify'),
  textTransform: words('none uppercase lowercase capitalize'),
};

const LENGTH =
  /^((min|max)?(width|height)|top|left|right|bottom|start|end|inset\w*|padding\w*|margin\w*|gap|rowGap|columnGap|flexBasis)$/i;
const NUMBER =
  /^(opacity|flex|flexGrow|flexShrink|zIndex|elevation|fontSize|lineHeight|letterSpacing|numberOfLines|border\w*Width)$/;

// Animated values and the like are objects, and native code knows them.
const isLength = (value: unknown) =>
  Number.isFinite(value) || typeof value === 'object' || /^(auto|-?[\d.]+%)$/.test(`${value}`);

function isRefused(name: string, value: unknown) {
  if (value === undefined || value === null) return false;
  if (choices[name]) return !choices[name].includes(`${value}`);
  if (LENGTH.test(name)) return !isLength(value);
  return NUMBER.test(name) && !Number.isFinite(value);
}

/** Views of other packages may give the same names another meaning. */
const isReactNatives = (view: string) => /^(RCT|Android)/.test(view);

export const refusedProps = (view: string, props: Record<string, unknown>) =>
  Object.entries(isReactNatives(view) ? props : {})
    .filter(([name, value]) => isRefused(name, value))
    .map(([name, value]) => `${view} takes no ${name} of ${JSON.stringify(value)}`);
