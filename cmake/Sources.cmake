# How a target gets its sources: found by pattern, so that a new file needs no edit here, and compiled a few at a time.

# sources_below(VARIABLE FOLDER): every .cpp file below the folder, but for those that hold a `main`.
function(sources_below variable folder)
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS RELATIVE ${PROJECT_SOURCE_DIR} ${PROJECT_SOURCE_DIR}/${folder}/*.cpp)
  list(FILTER sources EXCLUDE REGEX "/[A-Za-z]*Main\\.cpp$")
  set(${variable} ${sources} PARENT_SCOPE)
endfunction()

# take(FROM INTO PATTERN): moves the matching entries of one list into another.
function(take from into pattern)
  set(taken ${${from}})
  list(FILTER taken INCLUDE REGEX ${pattern})
  list(FILTER ${from} EXCLUDE REGEX ${pattern})
  set(${into} ${taken} PARENT_SCOPE)
  set(${from} ${${from}} PARENT_SCOPE)
endfunction()

# compile_in_units(TARGET MOST FILE...): gives the target these files, up to MOST of one folder as one unit. They then
# share the work for the templates that all of them use, which is most of a small file's time. The price: two files of
# one folder cannot have the same name in their unnamed namespaces. (CMake's own unity builds write absolute paths,
# which keep two checkouts from sharing a cache.)
function(compile_in_units target most)
  set(units)
  foreach(file IN LISTS ARGN)
    cmake_path(GET file PARENT_PATH folder)
    if(NOT DEFINED count_${folder})
      set(count_${folder} 0)
    endif()
    math(EXPR place "${count_${folder}} % ${most}")
    math(EXPR count_${folder} "${count_${folder}} + 1")
    if(place EQUAL 0)
      set(unit_${folder} ${file})  # named after its first file
      list(APPEND units ${file})
      set(text_${file} "")
    endif()
    string(APPEND text_${unit_${folder}} "#include \"${file}\"\n")
  endforeach()
  foreach(unit IN LISTS units)
    string(REGEX REPLACE "\\.cpp$" ".unit.cpp" path ${PROJECT_BINARY_DIR}/units/${unit})
    file(CONFIGURE OUTPUT ${path} CONTENT "${text_${unit}}")
    target_sources(${target} PRIVATE ${path})
  endforeach()
  target_include_directories(${target} PRIVATE ${PROJECT_SOURCE_DIR})
endfunction()
