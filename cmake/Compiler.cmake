# How everything is compiled: language, warnings, the two build types, and what keeps the build fast.
set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)

set(CMAKE_CXX_FLAGS_RELEASE "-O2 -DNDEBUG")
set(CMAKE_CXX_FLAGS_CHECK "-O0 -g1 -Werror -D_GLIBCXX_ASSERTIONS -fsanitize=address,undefined -fno-sanitize-recover=all")

# Records are filled with designated initialisers that name only the fields they need.
add_compile_options(-Wall -Wextra -Wno-missing-field-initializers)

find_program(CCACHE ccache)
if(CCACHE)
  # The settings let ccache cope with the precompiled header and serve several checkouts from one cache.
  set(CMAKE_CXX_COMPILER_LAUNCHER env CCACHE_BASEDIR=${PROJECT_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_INODECACHE=1
      CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
  add_compile_options($<$<CXX_COMPILER_ID:GNU>:-fpch-preprocess>)
endif()

find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()

set(COMMON_HEADERS <algorithm> <array> <coroutine> <filesystem> <functional> <map> <memory> <optional> <ranges> <set>
    <span> <string> <unordered_map> <variant> <vector> <boost/pfr/core.hpp> <boost/system/result.hpp>)

# Gives TARGET every .cpp file below the folders that follow, so that a new file needs no edit here.
function(sources_below target)
  list(TRANSFORM ARGN APPEND /*.cpp OUTPUT_VARIABLE patterns)
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${patterns})
  list(FILTER sources EXCLUDE REGEX "/[A-Za-z]*Main\\.cpp$")
  target_sources(${target} PRIVATE ${sources})
endfunction()
