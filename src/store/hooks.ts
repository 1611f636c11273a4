/*
 * Binds the React Redux hooks to this store's state and dispatch types.
 */
import { useDispatch, useSelector } from 'react-redux';
import { type AppDispatch, type RootState } from './store';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
