import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '../../runtime/looks';
import { usePage } from '../../runtime/pageContext';
import { ZorbelcText } from '../../runtime/views';
import { Icon, type IconName } from '../common/views/Icon';

interface CardProps {
  icon: IconName;
  title: string;
  children?: ReactNode;
}

/** One section of the first tab. Its heading stays also when there is nothing to show under it. */
export function Card({ icon, title, children }: CardProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <Icon name={icon} size={pm(20)} color="#333333" strokeWidth={1.8} />
        <ZorbelcText accessibilityRole="header" style={styles.title} numberOfLines={1}>
          {t(title)}
        </ZorbelcText>
      </View>
      {children}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  card: { marginTop: pm(10), padding: pm(16), borderRadius: pm(8), backgroundColor: '#fff' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: pm(8), marginBottom: pm(16) },
  title: { flex: 1, fontSize: pm(17), lineHeight: pm(24), fontWeight: 'bold', color: '#333333' },
}));
