find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
pkg_check_modules(ENGINE_LIBS REQUIRED IMPORTED_TARGET
    sdl2 epoxy freetype2 raqm libcrypto zlib liblz4 fmt openal vorbisfile)

# Only developers need these.
set(NEEDED REQUIRED)
if(CMAKE_BUILD_TYPE STREQUAL "Release")
    set(NEEDED QUIET)
endif()
find_package(GTest ${NEEDED})
find_package(benchmark ${NEEDED})
