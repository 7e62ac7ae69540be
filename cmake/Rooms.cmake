# A room is a folder with a static library of its own, made from all its sources, and a test
# program made from all its *_test.cpp. A source called NAME_main.cpp becomes the program NAME.
# New files are found automatically.

# Refuses includes of higher floors. Runs before anything is compiled, but only after a change.
file(GLOB_RECURSE CHECKED_SOURCES CONFIGURE_DEPENDS
    engine/*.h framework/*.h services/*.h game/*.h devtools/*.h played/*.h
    engine/*.cpp framework/*.cpp services/*.cpp game/*.cpp devtools/*.cpp played/*.cpp)
add_custom_command(
    OUTPUT ${CMAKE_BINARY_DIR}/includes.checked
    COMMAND /usr/bin/python3 tools/check_includes.py
    COMMAND ${CMAKE_COMMAND} -E touch ${CMAKE_BINARY_DIR}/includes.checked
    DEPENDS ${CHECKED_SOURCES} tools/check_includes.py
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
    COMMENT "Checking the direction of includes"
    VERBATIM)
add_custom_target(includes DEPENDS ${CMAKE_BINARY_DIR}/includes.checked)

# Headers that nearly every source needs, compiled once for all rooms and once for all tests.
set(COMMON_HEADERS
    <algorithm> <array> <chrono> <cmath> <coroutine> <cstdint> <cstring> <functional> <map> <memory>
    <optional> <span> <sstream> <stdexcept> <string> <string_view> <type_traits> <unordered_map>
    <unordered_set> <utility> <variant> <vector>)
if(SANITIZE OR SANITIZE_THREADS)
    # These builds compile everything, so precompiling headers that often change in daily work pays off, too.
    foreach(HEADER SceneObject Component Routine Values)
        list(APPEND COMMON_HEADERS "\"engine/core/${HEADER}.h\"")
    endforeach()
endif()
set(EMPTY_SOURCE ${CMAKE_BINARY_DIR}/Empty.cpp)
if(NOT EXISTS ${EMPTY_SOURCE})
    file(WRITE ${EMPTY_SOURCE} "")
endif()

add_library(common_headers STATIC ${EMPTY_SOURCE})
target_include_directories(common_headers PUBLIC ${CMAKE_SOURCE_DIR})
target_link_libraries(common_headers PUBLIC PkgConfig::ENGINE_LIBS Threads::Threads png curl)
target_precompile_headers(common_headers PRIVATE ${COMMON_HEADERS})

if(GTest_FOUND)
    add_library(test_headers STATIC ${EMPTY_SOURCE})
    target_link_libraries(test_headers PUBLIC common_headers GTest::gmock)
    target_precompile_headers(test_headers PRIVATE ${COMMON_HEADERS} <gmock/gmock.h> <gtest/gtest.h>)
endif()

function(room_library_name OUT ROOM)
    string(REPLACE "/" "_" NAME room_${ROOM})
    set(${OUT} ${NAME} PARENT_SCOPE)
endfunction()

# floor(room...): adds rooms that may use each other and every floor declared before.
function(floor)
    get_property(BELOW GLOBAL PROPERTY FLOORS_BELOW)
    set(OWN)
    foreach(ROOM ${ARGN})
        room_library_name(LIB ${ROOM})
        list(APPEND OWN ${LIB})
    endforeach()
    foreach(ROOM ${ARGN})
        add_room(${ROOM} "${OWN}" "${BELOW}")
    endforeach()
    set_property(GLOBAL PROPERTY FLOORS_BELOW ${OWN} ${BELOW})
endfunction()

# Programs wait for new drawings only when they are linked, which doesn't hold up the compiler.
function(wait_for_art PROGRAM)
    set_property(TARGET ${PROGRAM} APPEND PROPERTY LINK_DEPENDS ${CMAKE_SOURCE_DIR}/out/assets/made)
endfunction()

function(add_room ROOM OWN BELOW)
    room_library_name(LIB ${ROOM})
    file(GLOB_RECURSE SOURCES CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${ROOM}/*.cpp)
    set(TESTS ${SOURCES})
    set(PROGRAMS ${SOURCES})
    list(FILTER TESTS INCLUDE REGEX "_test\\.cpp$")
    list(FILTER PROGRAMS INCLUDE REGEX "_main\\.cpp$")
    list(FILTER SOURCES EXCLUDE REGEX "_(test|main)\\.cpp$")

    add_library(${LIB} STATIC ${SOURCES} ${EMPTY_SOURCE})
    set(NEIGHBOURS ${OWN})
    list(REMOVE_ITEM NEIGHBOURS ${LIB})
    target_link_libraries(${LIB} PUBLIC ${NEIGHBOURS} ${BELOW} common_headers)
    target_precompile_headers(${LIB} REUSE_FROM common_headers)
    add_dependencies(${LIB} includes)

    set(PROGRAM_NAMES)
    foreach(PROGRAM ${PROGRAMS})
        get_filename_component(NAME ${PROGRAM} NAME_WE)
        string(REGEX REPLACE "_main$" "" NAME ${NAME})
        add_executable(${NAME} ${PROGRAM})
        target_link_libraries(${NAME} PRIVATE ${LIB})
        target_precompile_headers(${NAME} REUSE_FROM common_headers)
        wait_for_art(${NAME})
        list(APPEND PROGRAM_NAMES ${NAME})
    endforeach()

    if(TESTS AND GTest_FOUND)
        add_room_tests(${ROOM} ${LIB} ${TESTS})
        if(PROGRAM_NAMES AND TARGET ${LIB}_tests)
            add_dependencies(${LIB}_tests ${PROGRAM_NAMES}) # end-to-end tests start them
        endif()
    endif()
endfunction()

# Tests run from the top folder, so that they find content/ and out/assets. A room is spread over as many
# processes as it has test files: with fewer, the last one would run on alone for minutes. Large rooms start
# first.
function(add_room_tests ROOM LIB)
    add_executable(${LIB}_tests ${ARGN})
    target_link_libraries(${LIB}_tests PRIVATE ${LIB} test_headers GTest::gmock_main)
    target_precompile_headers(${LIB}_tests REUSE_FROM test_headers)
    wait_for_art(${LIB}_tests)

    list(LENGTH ARGN SHARDS)
    math(EXPR LAST "${SHARDS} - 1")
    foreach(SHARD RANGE ${LAST})
        math(EXPR NUMBER "${SHARD} + 1")
        set(NAME "${ROOM} ${NUMBER}/${SHARDS}")
        add_test(NAME ${NAME} COMMAND ${LIB}_tests --gtest_brief=1 WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
        set_tests_properties(${NAME} PROPERTIES TIMEOUT 900 COST ${SHARDS} ENVIRONMENT
            "GTEST_TOTAL_SHARDS=${SHARDS};GTEST_SHARD_INDEX=${SHARD};MERGER_PROGRAM=${CMAKE_BINARY_DIR}/merger")
    endforeach()
endfunction()

# The thread sanitizer only gets the tests that use threads, and what they need.
function(add_threaded_tests)
    execute_process(COMMAND /usr/bin/python3 tools/threaded_sources.py
        WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} OUTPUT_VARIABLE SOURCES COMMAND_ERROR_IS_FATAL ANY)
    string(REGEX MATCHALL "[^\n]+" SOURCES "${SOURCES}")
    add_executable(threaded_tests ${SOURCES})
    target_link_libraries(threaded_tests PRIVATE test_headers GTest::gmock_main)
    target_precompile_headers(threaded_tests REUSE_FROM test_headers)
    add_test(NAME "threads" COMMAND threaded_tests --gtest_brief=1 --gtest_filter=*Thread*:*Io*
        WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    set_tests_properties("threads" PROPERTIES TIMEOUT 900)
endfunction()
