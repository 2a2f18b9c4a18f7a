import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

const MARGIN = 16
const SMALLEST = 110

interface FreeSpaceProps {
  /** How high it may become. */
  largest: number
  children: (height: number) => ReactNode
}

/** A picture in the room that a column leaves; none where that is too little. */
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
  picture: { pointerEvents: 'none', position: 'absolute' }, // or the room couldn't shrink any more
})
