# How everything is compiled: the cache, the options, and the precompiled standard headers.
set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
if(NOT CMAKE_BUILD_TYPE)
  set(CMAKE_BUILD_TYPE RelWithDebInfo)
endif()
set(CMAKE_CXX_FLAGS_RELWITHDEBINFO "-O2 -g1")

# All checkouts on a machine share what ccache keeps. So no object may depend on where its checkout lies. The second
# option is for the places of refusals in the server's log: ccache has made their paths relative to the build folder.
add_compile_options(-ffile-prefix-map=${CMAKE_SOURCE_DIR}/= -fmacro-prefix-map=../=)
set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env
  CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_PCH_EXTSUM=1 CCACHE_SLOPPINESS=pch_defines,time_macros
  CCACHE_DEPEND=1  # compiles at once what isn't cached, without preprocessing it before
  CCACHE_ABSSTDERR=1  # so that editors find the places of errors
  GLIBC_TUNABLES=glibc.malloc.hugetlb=1  # the compiler takes a fifth less time with large memory pages
  ccache)
# CMake would put -Xclang before the header's path, and ccache doesn't look for paths there.
set(CMAKE_CXX_COMPILE_OPTIONS_USE_PCH -include <PCH_HEADER>)

# ---- any method of the game can be replaced while it runs: a pass of the compiler puts the check at its entry
# The pass is named by its version, so that objects are built again when it changes.
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS tools/patch/patch.cpp)
file(SHA1 ${CMAKE_SOURCE_DIR}/tools/patch/patch.cpp version)
add_library(patch MODULE tools/patch/patch.cpp)
set_target_properties(patch PROPERTIES PREFIX "" OUTPUT_NAME patch-${version} CXX_STANDARD 17)
target_include_directories(patch SYSTEM PRIVATE /usr/lib/llvm-${CLANG}/include)
target_compile_options(patch PRIVATE -fno-rtti)
add_custom_target(patch_pass DEPENDS patch)  # objects would wait for a custom target only, not for a library
add_library(replaceable INTERFACE)
add_dependencies(replaceable patch_pass)
# The pass makes failures of these traps. `return` is for a switch that returns for each enumerator: with any other value
# the function would run into the next one.
target_compile_options(replaceable INTERFACE -fpass-plugin=./patch-${version}.so
  -fsanitize=null,array-bounds,return -fsanitize-trap=null,array-bounds,return)

# ---- options of the game and its server
# The rules' integers wrap, Refs share one layout, no array is longer than it says, and no result may depend on fast
# mathematics.
add_compile_options(-fwrapv -fno-strict-aliasing -fstrict-flex-arrays=3 -Wall -Wextra -Werror -Woverloaded-virtual
  -Wno-unused-parameter -Wno-missing-field-initializers
  -Wno-deprecated-declarations)  # the standard library's own stable_sort uses one
add_link_options(-fuse-ld=lld -no-pie)
add_compile_definitions(_GLIBCXX_ASSERTIONS)  # the standard library checks each index; the pass makes it a failure
include_directories(${CMAKE_SOURCE_DIR}/src ${CMAKE_SOURCE_DIR})

if(QUICK)
  set(RARELY_RUN -O0)  # the options of code that needs no speed
endif()

# Null pointers and divisions by zero are failures in this game; patches and lists go through general types on purpose.
# With `unreachable`, the pass wouldn't see which functions never return.
# The branches are counted so that the fuzz targets can be linked from the same objects.
if(SANITIZED)
  add_compile_options(-fsanitize=address,undefined -fno-sanitize=null,integer-divide-by-zero,function,vptr,unreachable
    -fno-omit-frame-pointer -fsanitize-coverage=inline-8bit-counters,pc-table)
  add_link_options(-fsanitize=address,undefined)
endif()

# The standard headers are compiled once for each set of options.
function(precompiled name)
  file(CONFIGURE OUTPUT nothing.cpp CONTENT "")  # no library without a source
  add_library(${name} OBJECT ${CMAKE_BINARY_DIR}/nothing.cpp)
  set_target_properties(${name} PROPERTIES CXX_COMPILER_LAUNCHER "")
  target_link_libraries(${name} PUBLIC PkgConfig::LIBS bz2)
  target_compile_options(${name} PUBLIC ${ARGN})
  target_precompile_headers(${name} PRIVATE <tools/building/standard.h>)
  # The precompiled file has this checkout's paths in it, so ccache compares the list of headers instead.
  configure_file(tools/building/standard.h CMakeFiles/${name}.dir/cmake_pch.hxx.pch.sum COPYONLY)
endfunction()
precompiled(standard ${RARELY_RUN})
precompiled(standard_hot)
precompiled(standard_tests -O0)  # what the tests test is compiled as for the game
target_link_libraries(standard_tests PUBLIC GTest::gtest)
target_precompile_headers(standard_tests PRIVATE <tests/unit/printed_values.h>)

# objects(NAME HEADERS SOURCE...): a set of objects, compiled with the options and headers of `standard` or another.
function(objects name headers)
  add_library(${name} OBJECT ${ARGN})
  target_link_libraries(${name} PRIVATE ${headers})
  target_precompile_headers(${name} REUSE_FROM ${headers})
endfunction()

# Compiles the files of a folder eight at a time, which halves the time of a build. So no two files in a folder may
# share a local name. CMake's UNITY_BUILD would include them by absolute paths, so a new checkout would find none of them
# in the cache.
function(compile_by_folder target)
  get_target_property(sources ${target} SOURCES)
  foreach(source ${sources})
    file(RELATIVE_PATH source ${CMAKE_SOURCE_DIR} ${source})
    cmake_path(GET source PARENT_PATH folder)
    string(REPLACE "/" "." folder ${folder})
    list(LENGTH files_of_${folder} number)
    list(APPEND files_of_${folder} ${source})
    math(EXPR number "${number} / 8")
    set(unit ${CMAKE_BINARY_DIR}/units/${folder}.${number}.cpp)
    list(APPEND units ${unit})
    string(APPEND text_of_${unit} "#include \"${source}\"\n")
  endforeach()
  list(REMOVE_DUPLICATES units)
  foreach(unit ${units})
    file(CONFIGURE OUTPUT ${unit} CONTENT "${text_of_${unit}}")
  endforeach()
  set_property(TARGET ${target} PROPERTY SOURCES ${units})
endfunction()

# game_program(NAME [ALONE] [STANDARD HEADERS] SOURCE...): a program that can do all that the game can. With ALONE it
# has only what the server stands on.
function(game_program name)
  cmake_parse_arguments(PARSE_ARGV 1 the ALONE STANDARD "")
  if(NOT the_STANDARD)
    set(the_STANDARD standard)
  endif()
  objects(${name}_own ${the_STANDARD} ${the_UNPARSED_ARGUMENTS})
  add_executable(${name})
  # Of an inline function the linker keeps the first copy: the optimised one, else one that can be patched.
  if(NOT the_ALONE)
    target_link_libraries(${name} PRIVATE shown game tables)
  endif()
  target_link_libraries(${name} PRIVATE hot base ${name}_own base_tables server server_tables)
endfunction()
