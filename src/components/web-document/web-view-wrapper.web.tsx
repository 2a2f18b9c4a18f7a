import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { config } from '@/core/configuration'
import { bottomInset, colors } from '@/resources/theme'
import { useWebViewWrapperController } from './use-web-view-wrapper-controller'
import { WebPageError } from './web-page-error'
import type * as native from './web-view-wrapper'

/** Doesn't apply `styleFix`, because browsers don't allow changes to pages of other sites. */
export const WebViewWrapper: typeof native.WebViewWrapper = ({ uri }) => {
  const [load, setLoad] = useState(0)
  const [isLoading, setIsLoading] = useState(true)
  const [hasFailed, setHasFailed] = useState(false)
  const { onLoadEnd } = useWebViewWrapperController(uri, () => setLoad(1))

  // biome-ignore lint/correctness/useExhaustiveDependencies: checks the page again for each new `load`
  useEffect(() => {
    // An `iframe` doesn't report failures, so this request checks whether the page can be reached.
    fetch(uri, { mode: 'no-cors', signal: AbortSignal.timeout(config.config.networkTimeout) }).catch(() =>
      setHasFailed(true),
    )
  }, [uri, load])

  const tryAgain = () => {
    setHasFailed(false)
    setIsLoading(true)
    setLoad(load + 1)
  }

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
      {hasFailed ? <WebPageError onRetry={tryAgain} /> : null}
      {isLoading && !hasFailed && <ActivityIndicator size="large" style={styles.loading} color={colors.placeholder} />}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { backgroundColor: colors.background, flex: 1, paddingBottom: bottomInset },
  loading: { ...StyleSheet.absoluteFill, backgroundColor: colors.background },
})
