import type { ComponentProps } from 'react'
import { ResultItem } from './result-item'

type ItemProps = ComponentProps<typeof ResultItem>

interface TotemCharacteristicsProps extends Omit<ItemProps, 'resultChunks'> {
  /** The traits of a totem, in pairs of opposites. */
  characteristics?: ItemProps['resultChunks']
}

/** Shows a bar for each pair of opposite traits. */
export const TotemCharacteristics = ({ characteristics = [], ...look }: TotemCharacteristicsProps) =>
  characteristics.map(
    ({ name }, place) =>
      place % 2 === 0 && <ResultItem key={name} resultChunks={characteristics.slice(place, place + 2)} {...look} />,
  )
