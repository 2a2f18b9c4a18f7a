import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

const MARGIN = 16
const SMALLEST = 110

interface FreeSpaceProps {
  /** The maximum height of the picture. */
  largest: number
  children: (height: number) => ReactNode
}

/** Shows a picture in the free space of a column, or nothing if there is too little space. */
export const SpaceFillingPicture = ({ largest, children }: FreeSpaceProps) => {
  const [height, setHeight] = useState(0)
  const room = height - MARGIN

  return (
    <View onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)} style={styles.room}>
      {room >= SMALLEST && (
        <View aria-hidden style={styles.picture}>
          {children(Math.min(room, largest))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  room: { alignItems: 'center', flexBasis: 0, flexGrow: 1, justifyContent: 'center' },
  /** Takes no space in the layout, so that the container can become smaller than the picture. */
  picture: { pointerEvents: 'none', position: 'absolute' },
})
