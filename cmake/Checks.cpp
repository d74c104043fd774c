// Linked into every program of the check build: a trap for undefined behaviour is reported with its stack.
//
// Memory that was freed is kept from use until so many megabytes more have been. The default of 256 takes a third of
// the tests' time, for it pushes everything else out of the processor's caches.
extern "C" const char* __asan_default_options() { return "handle_sigill=1:handle_abort=1:quarantine_size_mb=16"; }
