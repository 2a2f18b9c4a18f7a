import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { bottomInset, colors } from '@/resources/theme'
import { useWebViewWrapperController } from './use-web-view-wrapper-controller'
import type * as native from './web-view-wrapper'

/** A browser lets no one reach into another site's page, so its style stays as it is. */
export const WebViewWrapper: typeof native.WebViewWrapper = ({ uri }) => {
  const [load, setLoad] = useState(0)
  const [isLoading, setIsLoading] = useState(true)
  const { onLoadEnd } = useWebViewWrapperController(uri, () => setLoad(1))

  return (
    <View style={styles.frame}>
      <iframe
        key={load}
        src={uri}
        title={uri}
        style={{ border: 0, flex: 1 }}
        onLoad={() => {
          setIsLoading(false)
          onLoadEnd()
        }}
      />
      {isLoading && <ActivityIndicator style={styles.loading} color={colors.link} />}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { backgroundColor: colors.background, flex: 1, paddingBottom: bottomInset },
  loading: { ...StyleSheet.absoluteFill, backgroundColor: colors.background },
})
