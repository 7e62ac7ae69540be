# Build types: Dev (quick to build, still readable in a debugger) and Release, without debug information.
# The sanitizers are used with Dev. CMakePresets.json names the useful combinations.
if(NOT CMAKE_BUILD_TYPE)
    set(CMAKE_BUILD_TYPE Dev CACHE STRING "" FORCE)
endif()
# Warnings are errors for developers only: a player's compiler may have more of them.
set(CMAKE_CXX_FLAGS_DEV "-O1 -g1 -Werror")
# When the optimiser guesses the target of a virtual call, it sees accesses that never happen.
set(CMAKE_CXX_FLAGS_RELEASE "-O2 -Wno-array-bounds -Wno-stringop-overflow")

option(SANITIZE "Address and undefined-behaviour sanitizers" OFF)
option(SANITIZE_THREADS "Thread sanitizer" OFF)

# Contracted or reordered floating point would change prices in the last digit.
add_compile_options(-ffp-contract=off -Wall -Wextra -Wno-missing-field-initializers)
# This compiler mistakes a guard that unhooks itself in its destructor for a dangling pointer.
add_compile_options(-Wno-dangling-pointer)
if(SANITIZE)
    # Two checks aren't needed: a null pointer ends the program anyway, and this processor reads odd
    # addresses. The checks' own code confuses the warning about uninitialised values.
    add_compile_options(-fsanitize=address,undefined -fno-sanitize=null,alignment -fno-sanitize-recover=all -fno-omit-frame-pointer
        -Wno-maybe-uninitialized)
    add_link_options(-fsanitize=address,undefined)
elseif(SANITIZE_THREADS)
    add_compile_options(-fsanitize=thread)
    add_link_options(-fsanitize=thread)
endif()

if(CMAKE_CXX_COMPILER_ID STREQUAL "Clang")
    add_compile_options(-Wno-unknown-warning-option) # some that are turned off here only exist in GCC
endif()

# Most of a compiler's time goes into headers, which are the same for each source. Complete builds read them
# once for sixteen sources; builds for daily work compile only what has changed.
option(JUMBO "Compile sixteen sources as one" OFF)
if(JUMBO)
    set(CMAKE_UNITY_BUILD ON)
    set(CMAKE_UNITY_BUILD_BATCH_SIZE 16)
    add_compile_options(-Wno-subobject-linkage) # mistakes the included sources for headers
endif()

# Paths relative to the top folder let work trees share what they compiled. Precompiled headers can't be
# cached without the sloppiness.
add_compile_options(-ffile-prefix-map=${CMAKE_SOURCE_DIR}=. -fpch-preprocess)
find_program(CCACHE ccache)
if(CCACHE)
    # Comments count: a precompiled header works only with the exact files that it was made from.
    set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env
        CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_COMMENTS=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()
include(CheckLinkerFlag)
check_linker_flag(CXX -fuse-ld=lld LLD) # a cross compiler may not find it
if(LLD)
    add_link_options(-fuse-ld=lld)
endif()
