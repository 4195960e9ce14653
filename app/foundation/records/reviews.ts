export interface YotPoReviewPhoto {
  thumb_url: string;
  original_url: string;
}

/** What can be voted on: a review or an answer. */
export interface Votable {
  id: number;
  votes_up: number;
  votes_down: number;
  /** Like `downVoted`, never the service's: a page sets it once its vote has been accepted. */
  upVoted?: boolean;
  downVoted?: boolean;
}

export interface YotPoReview extends Votable {
  /** 1 to 5. */
  score: number;
  title: string;
  content: string;
  /** ISO 8601. */
  created_at: string;
  user: { display_name: string };
  images_data?: (YotPoReviewPhoto | null)[];
}

/** Counts all reviews of the product, whatever the filter. */
export interface ReviewBottomline {
  average_score: number;
  total_review: number;
  star_distribution?: Partial<Record<number, number>>;
}

export interface YotPoReviewList {
  reviews: YotPoReview[];
  bottomline: ReviewBottomline;
  /** Counts the reviews that match the query. */
  pagination: { total: number };
}

export interface ReviewList {
  response: YotPoReviewList;
}

export interface YotPoAnswer extends Votable {
  content: string;
}

export interface YotPoQuestion {
  content: string;
  /** ISO 8601. */
  created_at: string;
  asker: { display_name: string };
  sorted_public_answers: YotPoAnswer[];
}

export interface YotPoQuestionList {
  questions: YotPoQuestion[];
  total_questions: number;
}

export interface QuestionList {
  response: YotPoQuestionList;
}

export type VoteDirection = 'up' | 'down';

export interface VoteResult {
  response: { vote: { id: number } };
}

/** Each field is sent only when it is filled. */
export interface YotPoReviewRequest {
  appkey?: string;
  sku?: string;
  product_title?: string;
  product_url?: string;
  product_image_url?: string;
  review_score?: number;
  display_name?: string;
  email?: string;
  review_title?: string;
  review_content?: string;
}

export interface ReviewTokenRequest {
  grant_type: string;
  client_secret: string;
  client_id: string;
}

export interface ReviewToken {
  access_token: string;
}

export interface PostQuestionRequest {
  appkey: string;
  display_name: string;
  email: string;
  product_tags: string;
  product_title: string;
  product_url: string;
  review_content: string;
  sku: string;
}

export interface ReviewServiceError {
  status: { message: string };
}
