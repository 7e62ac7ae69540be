# Atlases and sounds. All build types share out/assets; content/art/README.md describes its files.
file(GLOB_RECURSE ASSET_SOURCES CONFIGURE_DEPENDS
    ${CMAKE_SOURCE_DIR}/content/art/*.py ${CMAKE_SOURCE_DIR}/content/sound/*.py ${CMAKE_SOURCE_DIR}/tools/art/*)
add_custom_command(
    OUTPUT ${CMAKE_SOURCE_DIR}/out/assets/made
    COMMAND /usr/bin/python3 tools/art/build_assets.py
    DEPENDS ${ASSET_SOURCES}
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
    COMMENT "Making pictures and sounds"
    VERBATIM)
add_custom_target(assets ALL DEPENDS ${CMAKE_SOURCE_DIR}/out/assets/made)
