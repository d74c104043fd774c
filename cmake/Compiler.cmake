# How everything is compiled: language, warnings, the two build types, and what keeps the build fast.
set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)

set(CMAKE_CXX_FLAGS_RELEASE "-O2 -DNDEBUG")
# Undefined behaviour traps, and the address checks print the trap's stack (cmake/Checks.cpp). A record of its own
# for each place where it might happen would be two thirds of the program.
set(CMAKE_CXX_FLAGS_CHECK "-Og -g1 -Werror -D_GLIBCXX_ASSERTIONS -fsanitize=address,undefined -fno-sanitize=vptr \
  -fsanitize-undefined-trap-on-error")

# Failures, debuggers and the checks name files as seen from the project, also where ccache brings them from another one.
add_compile_options("-ffile-prefix-map=${PROJECT_SOURCE_DIR}/=")

# Records are filled with designated initialisers that name only the fields they need.
add_compile_options(-Wall -Wextra -Wno-missing-field-initializers)
# In a unit of several files, g++ takes each for a header and warns of its unnamed namespace.
add_compile_options($<$<CXX_COMPILER_ID:GNU>:-Wno-subobject-linkage>)
if(CMAKE_CXX_COMPILER_ID STREQUAL Clang)
  # From a precompiled header, it reports what the standard library uses of itself.
  add_compile_options(-Wno-deprecated-declarations)
  # The tests are hundreds of processes, and each would begin by adjusting the program to its place in memory.
  string(APPEND CMAKE_CXX_FLAGS_CHECK " -fno-pie")
  set(CMAKE_EXE_LINKER_FLAGS_CHECK "-no-pie")
endif()

# A library names its objects and does not copy them.
if(NOT APPLE)
  set(CMAKE_CXX_ARCHIVE_CREATE "<CMAKE_AR> qcT <TARGET> <OBJECTS>")
  set(CMAKE_CXX_ARCHIVE_FINISH "")
endif()

set(CMAKE_CXX_COMPILER_LAUNCHER ${PROJECT_SOURCE_DIR}/cmake/compile)
find_program(CCACHE ccache)
if(CCACHE)
  list(APPEND CMAKE_CXX_COMPILER_LAUNCHER ${CCACHE})
  add_compile_options($<$<CXX_COMPILER_ID:GNU>:-fpch-preprocess>)
endif()

find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
  # Of an inline function that several files have compiled, it takes the first. The tests' files are not optimised, and
  # behind the libraries they cost the tests a tenth less time. Other linkers need the libraries behind.
  set(CMAKE_CXX_LINK_EXECUTABLE
    "<CMAKE_CXX_COMPILER> <FLAGS> <CMAKE_CXX_LINK_FLAGS> <LINK_FLAGS> -o <TARGET> <LINK_LIBRARIES> <OBJECTS>")
  # It reads no index of a library's symbols, and writing one takes seconds at every edit.
  string(REPLACE qcT qcST CMAKE_CXX_ARCHIVE_CREATE "${CMAKE_CXX_ARCHIVE_CREATE}")
endif()

set(COMMON_HEADERS <algorithm> <array> <coroutine> <filesystem> <functional> <map> <memory> <optional> <ranges> <set>
    <span> <string> <unordered_map> <variant> <vector> <boost/pfr/core.hpp> <boost/system/result.hpp>)

# What nearly every file of the game includes. Whoever changes one of these rebuilds the game.
set(FRAMEWORK_HEADERS <engine/LogSystem.h> <engine/Text.h> <engine/lua/LuaClass.h> <engine/lua/Override.h>
    <framework/Client.h> <framework/GameEngine.h> <framework/Keyed.h> <framework/network/Send.h>
    <framework/protocol/Fields.h> <framework/tables/ConstantDataTool.h> <framework/tables/LocalizedDataTool.h>
    <framework/tables/Table.h> <framework/windows/EnforceWindow.h> <framework/windows/PageWindow.h>
    <framework/windows/UIManager.h>)
