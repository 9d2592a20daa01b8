import styles from './Developing.module.css';

/** Stands in for games that aren't there yet. */
export const Developing = () => <p className={styles.text}>敬请期待</p>;
