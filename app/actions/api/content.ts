import { generateApiActions, unusedRows } from '../generateApiAction';
import { generateDataObjectKey } from './generateDataObjectKey';

export const content = generateApiActions({
  ...unusedRows({
    loadBlogAreas: ['CONTENT_BLOG_AREAS', 'LOAD', 'content/blog/areas/'],
    loadBlogArea: ['CONTENT_BLOG_AREA', 'LOAD', 'content/blog/areas/:areaSlug:/'],
    loadBlogAreaPosts: [
      'CONTENT_BLOG_AREA_POSTS',
      'LOAD',
      'content/blog/areas/:areaSlug:/posts/',
      { keyGenerator: generateDataObjectKey },
    ],
    loadBlogAreaCategories: [
      'CONTENT_BLOG_AREA_CATEGORIES',
      'LOAD',
      'content/blog/areas/:areaSlug:/categories/',
      { keyGenerator: generateDataObjectKey },
    ],
    loadBlogAreaTrendingPosts: [
      'CONTENT_BLOG_AREA_TRENDING_POSTS',
      'LOAD',
      'content/blog/areas/:areaSlug:/trending/posts/',
      { keyGenerator: generateDataObjectKey },
    ],
    loadBlogAreaRelatedPosts: [
      'CONTENT_BLOG_AREA_RELATED_POSTS',
      'LOAD',
      'content/blog/areas/:areaSlug:/related/posts/',
      { keyGenerator: generateDataObjectKey },
    ],
    loadBlogCategory: [
      'CONTENT_BLOG_CATEGORY',
      'LOAD',
      'content/blog/areas/:areaSlug:/categories/:categorySlug:/',
    ],
    loadBlogCategoryPosts: [
      'CONTENT_BLOG_CATEGORY_POSTS',
      'LOAD',
      'content/blog/areas/:areaSlug:/categories/:categorySlug:/posts/',
      { keyGenerator: generateDataObjectKey },
    ],
    loadBlogCategorySubcategory: [
      'CONTENT_BLOG_CATEGORY_SUBCATEGORY',
      'LOAD',
      'content/blog/areas/:areaSlug:/categories/:categorySlug:/subcategories/:subcategorySlug:/',
    ],
    loadBlogCategoryAllSubcategories: [
      'CONTENT_BLOG_CATEGORY_ALL_SUBCATEGORIES',
      'LOAD',
      'content/blog/areas/:areaSlug:/categories/:categorySlug:/subcategories/',
      { keyGenerator: generateDataObjectKey },
    ],
    loadBlogCategorySubcategoryPosts: [
      'CONTENT_BLOG_CATEGORY_SUBCATEGORY_POSTS',
      'LOAD',
      'content/blog/areas/:areaSlug:/categories/:categorySlug:/subcategories/:subcategorySlug:/posts/',
      { keyGenerator: generateDataObjectKey },
    ],
    loadBlogPost: [
      'CONTENT_BLOG_POST',
      'LOAD',
      'content/blog/areas/:areaSlug:/categories/:categorySlug:/posts/:postSlug:/',
    ],
    loadBlogTag: ['CONTENT_BLOG_TAG', 'LOAD', 'content/blog/areas/:areaSlug:/tags/:tagSlug:/'],
    loadBlogTagsPosts: [
      'CONTENT_BLOG_TAGS_POSTS',
      'LOAD',
      'content/blog/areas/:areaSlug:/tags/:tagSlug:/posts/',
      { keyGenerator: generateDataObjectKey },
    ],
    loadBlogAuthor: ['CONTENT_BLOG_AUTHOR', 'LOAD', 'content/blog/author/:authorName:/'],
    loadBlogAuthorPosts: [
      'CONTENT_BLOG_AUTHOR_POSTS',
      'LOAD',
      'content/blog/author/:authorName:/posts/',
      { keyGenerator: generateDataObjectKey },
    ],
    loadSeoContent: [
      'CONTENT_SEO_CONTENT',
      'LOAD',
      'content/seo-content/',
      { keyGenerator: generateDataObjectKey },
    ],
    loadPage: ['CONTENT_PAGE', 'LOAD', 'content/pages/:pageSlug:/'],
  }),
});
