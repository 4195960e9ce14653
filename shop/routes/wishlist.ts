/*
 * Lists, extends and shortens a customer's wishlist, and moves a wish into the cart. Each change
 * resolves the sku in the request to an article first and then works on the customer's own wish,
 * so one customer cannot reach the list of another. All routes here need a customer.
 */
import type {
  MoveToCartRequest,
  WishlistAddData,
  WishlistChangeRequest,
  WishlistData,
} from '@/foundation/records/wishlist';
import { pageOf } from '../core/paging.ts';
import { fieldsOf, queryNumber } from '../http/fields.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import { addToCart } from '../model/carts.ts';
import { articleFor } from '../model/inventory.ts';
import { lineFor } from '../model/offers.ts';
import { addWish, ownWish, removeWish, wishlistId } from '../model/wishlists.ts';
import { wishlistEntry } from '../responses/products.ts';

const namedArticle = (body: unknown) =>
  articleFor(fieldsOf<WishlistChangeRequest>(body).id('productCode'));

export const wishlistRoutes: Routes = (shop, on) => {
  on.customer('GET /api/v1/wishlist/get', ({ query, customer }): RouteResponse<WishlistData> => {
    const { wishlist } = customer;
    const size = queryNumber(query.pageSize, 20, 1);
    // Pages count from 0 here, unlike those of the review widget.
    const { items, totalPages } = pageOf(wishlist, queryNumber(query.page, 0), size);
    const products = items.map((wish) => wishlistEntry(shop, wish));
    // The total covers the whole list: with 45 wishes it is 45 on each page, though a page of the
    // default size shows at most 20.
    return { data: { totalProduct: wishlist.length, totalPages, products } };
  });

  on.customer('POST /api/v1/wishlist/add', ({ body, customer }): RouteResponse<WishlistAddData> => {
    addWish(shop, customer, namedArticle(body));
    // Lists look for their own skus here, and they show products, not variants.
    const products = customer.wishlist.map(({ id, article }) => ({
      product: { sku: article.product.sku, wishlistItemId: id },
    }));
    return {
      data: { wishlist_id: wishlistId(customer), products },
      message: 'Added to your wishlist.',
    };
  });

  on.customer('POST /api/v1/wishlist/remove', ({ body, customer }) => {
    removeWish(customer, ownWish(customer, namedArticle(body)));
    return { data: {}, message: 'Removed from your wishlist.' };
  });

  on.customer('POST /api/v1/cart/moveToCartFromWishlist', ({ body, customer }) => {
    const fields = fieldsOf<MoveToCartRequest>(body);
    const wish = ownWish(customer, articleFor(fields.id('productId')));
    // The cart comes first: if the quantity or the line is refused, the wish is still on the list.
    // The line is made from the article stored with the wish.
    addToCart(shop, customer.cart, [lineFor(shop, wish.article, fields.count('quantity'))]);
    removeWish(customer, wish);
    return { data: {}, message: 'Moved to your cart.' };
  });
};
