import { WebViewWrapper } from '@/components/web-document/web-view-wrapper'
import { config } from '@/core/configuration'

export const ProfilePrivacyPolicyScreen = () => <WebViewWrapper uri={config.config.links['privacy-policy']} />
