// Linked into every program of the check build: a trap for undefined behaviour is reported with its stack.
extern "C" const char* __asan_default_options() { return "handle_sigill=1:handle_abort=1"; }
