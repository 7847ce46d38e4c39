import { Loader } from '../../../design/Loader';
import { useAnimatedLayout } from '../../../hooks/useAnimatedLayout';
import { Carousel, type CarouselProps } from '../../../widgets/Carousel';

/** A carousel that shows a loader while its cards are loading, and then begins at the first card. */
export function HorizontalFlatList<Item>({
  isLoading,
  ...props
}: CarouselProps<Item> & { isLoading: boolean }) {
  useAnimatedLayout(isLoading);
  return isLoading ? <Loader small white /> : <Carousel fill windowSize={3} {...props} />;
}
