export interface Size {
  width: number;
  height: number;
}

export interface Frame extends Size {
  x: number;
  y: number;
}

const GAP = 6;

/** Where a pop-over goes: centred under its anchor, over it when only that fits, always in `room`. */
export function placeBeside(anchor: Frame, popover: Size, room: Frame) {
  const under = anchor.y + anchor.height + GAP;
  const over = anchor.y - GAP - popover.height;
  const lowest = room.y + room.height - popover.height;
  const rightmost = room.x + room.width - popover.width;
  const centred = anchor.x + (anchor.width - popover.width) / 2;
  return {
    left: Math.max(room.x, Math.min(centred, rightmost)),
    top: under > lowest && over >= room.y ? over : Math.max(room.y, Math.min(under, lowest)),
  };
}

/** A strip across the screen. */
export interface Band {
  top: number;
  bottom: number;
  /** May be covered where there is no other way to clear the rest. */
  yields?: boolean;
}

const overlaps = (band: Band, bottom: number, height: number) =>
  band.top < bottom && band.bottom > bottom - height;

function lowestClearOf(bands: readonly Band[], height: number, room: Band) {
  let bottom = room.bottom;
  for (const band of [...bands].sort((one, other) => other.top - one.top)) {
    if (overlaps(band, bottom, height)) bottom = band.top - GAP;
  }
  return Math.max(bottom, room.top + height);
}

/** How far a snackbar rises from the bottom of `room` to clear all bands, at most to its top. */
export function liftToClear(bands: readonly Band[], height: number, room: Band) {
  const firm = bands.filter(({ yields }) => !yields);
  const aboveAll = lowestClearOf(bands, height, room);
  const isInTheWay = firm.some((band) => overlaps(band, aboveAll, height));
  return Math.max(0, room.bottom - (isInTheWay ? lowestClearOf(firm, height, room) : aboveAll));
}
