import banner5X from '@/assets/images/background/5Xbanner.png';
import banner from '@/assets/images/background/banner.png';
import cartItembelow from '@/assets/images/background/cartItembelow.png';
import offerBanner from '@/assets/images/background/offerBanner.png';
import recommendation from '@/assets/images/background/recommendation.png';
import recommendationbottom from '@/assets/images/background/recommendationbottom.png';
import saleBanner from '@/assets/images/background/saleBanner.png';
import splash from '@/assets/images/background/splash.png';
import trendingBelowBanner from '@/assets/images/background/trendingBelowBanner.png';
import lumoraBanner from '@/assets/images/deliveryImage.png';
import back from '@/assets/images/icons/back.png';
import cart from '@/assets/images/icons/cart.png';
import emeraldjewelry from '@/assets/images/icons/categorisedgemstone/emerald/jewelry.png';
import emeraldpandents from '@/assets/images/icons/categorisedgemstone/emerald/pandents.png';
import emeraldrings from '@/assets/images/icons/categorisedgemstone/emerald/rings.png';
import rubyjewelry from '@/assets/images/icons/categorisedgemstone/ruby/jewelry.png';
import check from '@/assets/images/icons/check.png';
import close from '@/assets/images/icons/close.png';
import deleteBottomsheetIcon from '@/assets/images/icons/deleteBottomsheetIcon.png';
import dots from '@/assets/images/icons/dots.png';
import menu from '@/assets/images/icons/menu.png';
import bag from '@/assets/images/icons/missedauction/bag.png';
import clock from '@/assets/images/icons/missedauction/clock.png';
import nouriobannner from '@/assets/images/icons/nourio/banner.png';
import nouriologo from '@/assets/images/icons/nourio/logo.png';
import pencil from '@/assets/images/icons/pencil.png';
import heart from '@/assets/images/icons/product/heart.png';
import placeholder from '@/assets/images/icons/product/placeholder.png';
import thumbDown from '@/assets/images/icons/reviews/thumbDown.png';
import thumbUp from '@/assets/images/icons/reviews/thumbUp.png';
import rightArrow from '@/assets/images/icons/right-arrow.png';
import search from '@/assets/images/icons/search.png';
import seeall from '@/assets/images/icons/see.png';
import share from '@/assets/images/icons/share.png';
import uncheck from '@/assets/images/icons/uncheck.png';
import usp1 from '@/assets/images/icons/uniquesellingpoint/usp1.png';
import usp2 from '@/assets/images/icons/uniquesellingpoint/usp2.png';
import usp3 from '@/assets/images/icons/uniquesellingpoint/usp3.png';
import usp4 from '@/assets/images/icons/uniquesellingpoint/usp4.png';
import upArrow from '@/assets/images/icons/upArrow.gif';
import verified from '@/assets/images/icons/verified.png';
import wishlist from '@/assets/images/icons/wishlist.png';
import landing1 from '@/assets/images/landing/landing1.png';
import landing2 from '@/assets/images/landing/landing2.png';
import landing3 from '@/assets/images/landing/landing3.png';
import logo from '@/assets/images/splash-marvix-logo.png';

export const IMAGES = {
  splash,
  logo,
  landing1,
  landing2,
  landing3,
  menu,
  search,
  wishlist,
  cart,
  back,
  rightArrow,
  seeall,
  bag,
  clock,
  heart,
  nouriobannner,
  nouriologo,
  usp1,
  usp2,
  usp3,
  usp4,
  emeraldpandents,
  rubyjewelry,
  emeraldrings,
  emeraldjewelry,
  recommendation,
  recommendationbottom,
  placeholder,
  check,
  uncheck,
  dots,
  pencil,
  deleteBottomsheetIcon,
  share,
  close,
  banner,
  offerBanner,
  banner5X,
  cartItembelow,
  trendingBelowBanner,
  saleBanner,
  lumoraBanner,
  thumbUp,
  thumbDown,
  verified,
  upArrow,
} as const;
