export const BRANDS = {
  fineJewelry: 'Velisse',
  jewelry: 'Cendrine',
  gemstones: 'Trovella',
  watches: 'Orvane',
  fashion: 'Maison Tessaly',
  leatherAndHome: 'Halden & Wren',
};
