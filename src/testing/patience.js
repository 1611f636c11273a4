import { configure } from '@testing-library/dom';

// A busy machine must not decide whether a test passes.
configure({ asyncUtilTimeout: 15_000 });
