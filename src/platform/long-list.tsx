export { FlashList as LongList, type FlashListProps as LongListProps } from '@shopify/flash-list'
