import styles from './Developing.module.css';

/** Placeholder for games that don't exist yet. */
export const Developing = () => <p className={styles.text}>敬请期待</p>;
