/*
 * Builds the light and the dark style set of the custom modal from one template, so that the two
 * differ in four shades and share all their measures.
 */
import { StyleSheet } from 'react-native';
import type { CustomModalStyles } from '../runtime/customModal';
import { colors } from '../runtime/looks';

interface Shades {
  /**
   * Fills the box.
   */
  background: string;
  /**
   * For the title, and for the content when it stands without one.
   */
  strong: string;
  /**
   * For the content below a title and for the cancel text.
   */
  soft: string;
  /**
   * For the line above the buttons and the one between them.
   */
  line: string;
}

/**
 * The mask and the confirm text take their colours from the common palette, so they look the same
 * in both themes.
 */
const createTheme = ({ background, strong, soft, line }: Shades): CustomModalStyles => ({
  root: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.mask,
    alignItems: 'center',
    justifyContent: 'center',
  },
  container: { width: 300, backgroundColor: background, borderRadius: 10, alignItems: 'center' },
  title: { fontSize: 18, color: strong, fontWeight: 'bold', marginTop: 20 },
  content: { fontSize: 16, color: soft, marginVertical: 30, maxWidth: 250, textAlign: 'center' },
  contentNoTitle: { fontSize: 16, color: strong, marginVertical: 30 },
  buttonContainer: {
    flexDirection: 'row',
    height: 50,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: line,
  },
  buttonCancel: {
    flex: 1,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderColor: line,
  },
  cancelText: { fontSize: 16, color: soft, fontWeight: 'bold', textAlign: 'center' },
  buttonConfirm: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
  confirmText: { fontSize: 16, color: colors.blue, fontWeight: 'bold', textAlign: 'center' },
});

export const lightTheme = createTheme({
  background: colors.white,
  strong: '#111',
  soft: colors.textSecondary,
  line: colors.pageLight,
});
export const darkTheme = createTheme({
  background: '#222',
  strong: colors.white,
  soft: colors.border,
  line: colors.textStrong,
});
