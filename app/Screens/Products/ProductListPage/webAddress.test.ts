import { readWebAddress } from './webAddress';

test.each([
  [
    '/jewelry/c/rings?prefn1=metal&prefv1=Gold|Silver|Rose&prefn2=stone&prefv2=Blue%20Topaz&pmin=10&pmax=50&srule=newest',
    {
      name: { link: 'rings' },
      sort: 'newest',
      filter: 'c_metal=Gold,Silver,Rose:c_stone=Blue Topaz:price=(10..50)',
    },
  ],
  ['https://shop.example/search?text=blue+topaz', { name: { search: 'blue topaz' } }],
  ['/search?text=a%26b=c?', { name: { search: 'a&b=c?' } }],
  ['/search', { name: {} }],
  ['search?text=ruby', { name: { search: 'ruby' } }],
  ['c/rings', { name: { link: 'rings' } }],
  ['/search/c/rings?text=ruby', { name: { link: 'rings' } }],
  ['/c//c/rings/more', { name: { link: 'rings' } }],
  ['/c/rings#top', { name: { link: 'rings' } }],
  ['/c/rings?prefn1=metal&prefv1=Gold#top', { name: { link: 'rings' }, filter: 'c_metal=Gold' }],
  [
    '/c/rings?xprefnB=size&prefn1=brand&prefv1=A+B%2BC&xprefvB=7&srule=top+rated',
    { name: { link: 'rings' }, sort: 'top rated', filter: 'c_size=7:c_brand=A B+C' },
  ],
  ['/c/rings?prefn1=metal&pmin=10&srule=', { name: { link: 'rings' } }],
  [
    '/c/rings?prefn1=silk&prefv1=100%&prefv1=50%',
    { name: { link: 'rings' }, filter: 'c_silk=100%' },
  ],
  ['/c/?text=ruby', undefined],
  ['/about#/c/rings', undefined],
])('reads %s', (address, list) => {
  expect(readWebAddress(address)).toEqual(list);
});
