/** A block of the shop's catalogue: two large cards beside three small ones. */
export interface CatalogueBlock<Outfit, Treat> {
  big: (Outfit | Treat)[]
  small: Treat[]
}

const repeated = <Item>(items: readonly Item[], count: number) =>
  Array.from({ length: count }, (_, index) => items[index % items.length] as Item)

const cut = <Item>(items: readonly Item[], size: number) =>
  Array.from({ length: items.length / size }, (_, index) => items.slice(index * size, (index + 1) * size))

/**
 * Divides the catalogue into full blocks. To fill all blocks, some treats get large cards or appear more than once.
 * Returns an empty list if there are no treats.
 */
export const getChunkedData = <Outfit, Treat>(outfits: readonly Outfit[], treats: readonly Treat[]) => {
  if (treats.length === 0) return []
  const count = Math.ceil(Math.max(outfits.length / 2, (outfits.length + treats.length) / 5))
  const enlarged = 2 * count - outfits.length
  const rest = treats.slice(0, Math.max(0, treats.length - enlarged))

  const big = cut([...outfits, ...repeated(treats.toReversed(), enlarged)], 2)
  const small = cut(repeated(rest.length > 0 ? rest : treats, 3 * count), 3)
  return big.map((pair, index): CatalogueBlock<Outfit, Treat> => ({ big: pair, small: small[index] ?? [] }))
}
