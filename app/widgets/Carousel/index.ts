export { Carousel, type CarouselHandle } from './Carousel';
