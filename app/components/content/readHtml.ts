import { Parser } from 'htmlparser2';

export interface Marks {
  bold?: boolean;
  italic?: boolean;
  underlined?: boolean;
  struck?: boolean;
  link?: string;
}

export interface Run extends Marks {
  text: string;
}

export interface Paragraph {
  runs: Run[];
  heading: boolean;
  /** How many lists it lies in. */
  depth: number;
  /** The bullet or number of a list item's first paragraph. */
  marker?: string;
}

const words = (list: string) => new Set(list.split(' '));

const BLOCKS = words(
  'p div section article blockquote pre hr ul ol li dl dt dd table tr h1 h2 h3 h4 h5 h6',
);
const UNSEEN = words('script style head title template iframe');
const BOLD = words('b strong th dt');
const ITALIC = words('i em');
const STRUCK = words('s strike del');
const HEADING = /^h[1-6]$/;
const SAFE_LINK = /^(https?|mailto|tel):/i;

function marksOf(tag: string, { href = '' }: Record<string, string>): Marks {
  if (BOLD.has(tag)) return { bold: true };
  if (ITALIC.has(tag)) return { italic: true };
  if (STRUCK.has(tag)) return { struck: true };
  if (tag === 'u') return { underlined: true };
  return tag === 'a' && SAFE_LINK.test(href) ? { link: href } : {};
}

/** Reads HTML as paragraphs of marked text. Pictures, scripts and style sheets are left out. */
export function readHtml(html: string): Paragraph[] {
  const paragraphs: Paragraph[] = [];
  const open: { tag: string; marks: Marks; items: number }[] = [];
  let runs: Run[] = [];
  let marker: string | undefined;

  const lists = () => open.filter(({ tag }) => tag === 'ul' || tag === 'ol');
  const write = (text: string) => runs.push({ ...open.at(-1)?.marks, text });

  function endParagraph() {
    const trimmed = withoutOuterBlanks(runs);
    runs = [];
    if (trimmed.length === 0) return;
    const heading = open.some(({ tag }) => HEADING.test(tag));
    paragraphs.push({ runs: trimmed, heading, depth: lists().length, marker });
    marker = undefined;
  }

  function nextMarker() {
    const list = lists().at(-1);
    return list?.tag === 'ol' ? `${++list.items}.` : '•';
  }

  const parser = new Parser({
    onopentag(tag, attributes) {
      if (BLOCKS.has(tag)) endParagraph();
      if (tag === 'li') marker = nextMarker();
      if (tag === 'br') write('\n');
      open.push({ tag, marks: { ...open.at(-1)?.marks, ...marksOf(tag, attributes) }, items: 0 });
    },
    ontext(text) {
      if (open.some(({ tag }) => UNSEEN.has(tag))) return;
      const collapsed = text.replace(/[ \t\r\n]+/g, ' ');
      const afterBlank = /[ \n]$/.test(runs.at(-1)?.text ?? '');
      const added = afterBlank ? collapsed.replace(/^ /, '') : collapsed;
      if (added) write(added);
    },
    onclosetag(tag) {
      if (BLOCKS.has(tag)) endParagraph();
      if (tag === 'li') marker = undefined;
      open.pop();
      if (tag === 'td' || tag === 'th') write(' ');
    },
  });
  parser.end(html);
  endParagraph();
  return paragraphs;
}

function withoutOuterBlanks(runs: Run[]) {
  const hasWords = ({ text }: Run) => text.trim() !== '';
  const kept = runs.slice(Math.max(0, runs.findIndex(hasWords)), runs.findLastIndex(hasWords) + 1);
  return kept.map((run, index) => {
    const text = index === 0 ? run.text.trimStart() : run.text;
    return { ...run, text: index === kept.length - 1 ? text.trimEnd() : text };
  });
}
