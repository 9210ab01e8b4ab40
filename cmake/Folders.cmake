# One source folder is one library: every .cpp below it belongs to it, so that a new file needs no word here.

# Standard headers, compiled once for everybody.
function(share_standard_headers target)
    target_precompile_headers(${target} PRIVATE ${PROJECT_SOURCE_DIR}/src/runtime/base/Standard.h)
endfunction()

# Sets `sources` to all .cpp below a folder, without those of the subfolders named after it.
function(find_sources directory)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${directory}/*.cpp)
    foreach(sub ${ARGN})
        list(FILTER sources EXCLUDE REGEX "/${sub}/")
    endforeach()
    set(sources ${sources} PARENT_SCOPE)
endfunction()

# folder(NAME DIRECTORY [EXCEPT sub...] [LINK lib...])
# OBJECT libraries keep the registrations of components, which a static library would drop.
function(folder name directory)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "" "EXCEPT;LINK")
    find_sources(${directory} ${arg_EXCEPT})
    if(NOT sources)
        add_library(${name} INTERFACE)
        target_link_libraries(${name} INTERFACE ${arg_LINK})
        return()
    endif()
    add_library(${name} OBJECT ${sources})
    target_include_directories(${name} PUBLIC ${PROJECT_SOURCE_DIR}/src)
    target_link_libraries(${name} PUBLIC ${arg_LINK})
    share_standard_headers(${name})
endfunction()

# suite(NAME DIRECTORY [EXCEPT sub...] LINK lib...): one test program for one folder of tests.
function(suite name directory)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "" "EXCEPT;LINK")
    find_sources(${directory} ${arg_EXCEPT})
    if(NOT sources)
        return()
    endif()
    add_executable(${name} ${sources})
    target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR}/src ${PROJECT_SOURCE_DIR})
    target_link_libraries(${name} PRIVATE ${arg_LINK} GTest::gmock GTest::gtest_main)
    share_standard_headers(${name})
    gtest_discover_tests(${name} WORKING_DIRECTORY ${PROJECT_SOURCE_DIR} DISCOVERY_TIMEOUT 60 DISCOVERY_MODE PRE_TEST)
endfunction()
