find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
find_package(GTest REQUIRED)
pkg_check_modules(ENGINE_LIBS REQUIRED IMPORTED_TARGET
    sdl2 epoxy freetype2 raqm libcrypto zlib liblz4 fmt openal vorbisfile)
