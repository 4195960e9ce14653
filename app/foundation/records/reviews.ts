export interface ReviewPhoto {
  thumb_url: string;
  original_url: string;
}

export interface Review {
  id: number;
  /** 1 to 5. */
  score: number;
  title: string;
  content: string;
  /** ISO 8601. */
  created_at: string;
  user: { display_name: string };
  votes_up: number;
  votes_down: number;
  images_data: ReviewPhoto[];
}

/** Counts all reviews of the product, whatever the filter. */
export interface ReviewBottomline {
  average_score: number;
  total_review: number;
  star_distribution: Record<'1' | '2' | '3' | '4' | '5', number>;
}

export interface ReviewList {
  response: {
    reviews: Review[];
    bottomline: ReviewBottomline;
    /** Counts the reviews that match the query. */
    pagination: { total: number };
  };
}

export interface Answer {
  id: number;
  content: string;
  votes_up: number;
  votes_down: number;
}

export interface Question {
  content: string;
  /** ISO 8601. */
  created_at: string;
  asker: { display_name: string };
  sorted_public_answers: Answer[];
}

export interface QuestionList {
  response: { questions: Question[]; total_questions: number };
}

export type VoteDirection = 'up' | 'down';

export interface VoteResult {
  response: { vote: { id: number } };
}

/** Each field is sent only when it is filled. */
export interface WriteReviewRequest {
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
