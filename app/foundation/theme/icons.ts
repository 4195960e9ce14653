const svg = (height: number, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="${height}" viewBox="0 0 24 ${height}">${drawing}</svg>`;

const outline = (drawing: string) =>
  `<g fill="none" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${drawing}</g>`;

const EYE =
  'M0 8C2 3 6.5 0 12 0s10 3 12 8c-2 5-6.5 8-12 8S2 13 0 8Z' +
  'M12 3a5 5 0 1 0 0 10 5 5 0 0 0 0-10Zm0 2.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5Z';

const eye = (color: string) => `<path d="${EYE}" fill="${color}" fill-rule="evenodd"/>`;

const crossedEye = (color: string) =>
  svg(
    21,
    `<g transform="translate(0 2.5)">${eye(color)}</g><path d="M3 1l18 19" stroke="${color}" stroke-width="2"/>`,
  );

/** Whole SVG documents, for places that take one as text. Screens draw with the `Icon` component. */
export const ICONS = {
  user: svg(24, outline('<circle cx="12" cy="7.5" r="4"/><path d="M4.5 21a7.5 7 0 0 1 15 0"/>')),
  lock: svg(
    24,
    '<rect x="4" y="10" width="16" height="12" rx="2.5"/><path d="M7 11V7a5 5 0 0 1 10 0v4h-2V7a3 3 0 0 0-6 0v4Z"/>',
  ),
  eyeOpen: svg(16, eye('#FE4487')),
  eyeClose: crossedEye('#FE4487'),
  closeOpen: crossedEye('#FE9063'),
  email: svg(
    24,
    outline('<rect x="2.5" y="5" width="19" height="14" rx="2"/><path d="m3 7 9 6 9-6"/>'),
  ),
} as const;
