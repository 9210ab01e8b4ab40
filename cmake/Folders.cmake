# Each source folder is one library with all .cpp files below it, so new files need not be listed.

# precompile(NAME header...): compiles headers once, for all targets that use NAME as their HEADERS.
function(precompile name)
    file(CONFIGURE OUTPUT ${name}.cpp CONTENT "")
    add_library(${name} OBJECT ${CMAKE_CURRENT_BINARY_DIR}/${name}.cpp)
    target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR}/src)
    target_precompile_headers(${name} PRIVATE ${ARGN})
    # Without ccache: after a change of comments, it would return the old precompiled header, which the compiler then rejects.
    set_target_properties(${name} PROPERTIES CXX_COMPILER_LAUNCHER "")
endfunction()

# find_sources(DIRECTORY sub...): sets `sources` to all .cpp files below a folder, without these subfolders.
function(find_sources directory)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${directory}/*.cpp)
    foreach(sub ${ARGN})
        list(FILTER sources EXCLUDE REGEX "/${sub}/")
    endforeach()
    set(sources ${sources} PARENT_SCOPE)
endfunction()

# Compiles the files of each folder as one, which takes half the time. Names in their anonymous namespaces must therefore differ.
function(compile_by_folder target)
    set_target_properties(${target} PROPERTIES UNITY_BUILD ON UNITY_BUILD_MODE GROUP)
    get_target_property(sources ${target} SOURCES)
    foreach(source ${sources})
        get_filename_component(directory ${source} DIRECTORY)
        file(RELATIVE_PATH directory ${PROJECT_SOURCE_DIR} ${directory})
        string(REPLACE "/" "_" group ${directory})
        set_source_files_properties(${source} PROPERTIES UNITY_GROUP ${group})
    endforeach()
endfunction()

# folder(NAME DIRECTORY HEADERS precompiled [EXCEPT sub...] [LINK lib...])
# Makes an OBJECT library, because a static one would drop the registrations of components.
function(folder name directory)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "HEADERS" "EXCEPT;LINK")
    find_sources(${directory} ${arg_EXCEPT})
    if(NOT sources)
        add_library(${name} INTERFACE)
        target_link_libraries(${name} INTERFACE ${arg_LINK})
        return()
    endif()
    add_library(${name} OBJECT ${sources})
    target_include_directories(${name} PUBLIC ${PROJECT_SOURCE_DIR}/src)
    target_link_libraries(${name} PUBLIC ${arg_LINK})
    target_precompile_headers(${name} REUSE_FROM ${arg_HEADERS})
    compile_by_folder(${name})
endfunction()

# suite(NAME DIRECTORY HEADERS precompiled [EXCEPT sub...] LINK lib...): makes one test program from a folder of tests.
function(suite name directory)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "HEADERS" "EXCEPT;LINK")
    find_sources(${directory} ${arg_EXCEPT})
    if(NOT sources)
        return()
    endif()
    add_executable(${name} ${sources})
    target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR}/src ${PROJECT_SOURCE_DIR})
    target_link_libraries(${name} PRIVATE ${arg_LINK} GTest::gmock GTest::gtest_main)
    target_precompile_headers(${name} REUSE_FROM ${arg_HEADERS})
    compile_by_folder(${name})
    # Registers each test twice: by itself, and as part of a shard, which runs a quarter of the program's tests in one process.
    gtest_discover_tests(${name} WORKING_DIRECTORY ${PROJECT_SOURCE_DIR} DISCOVERY_TIMEOUT 60 PROPERTIES LABELS single)
    foreach(shard RANGE 3)
        add_test(NAME ${name}.${shard} WORKING_DIRECTORY ${PROJECT_SOURCE_DIR} COMMAND ${name})
        set_tests_properties(${name}.${shard} PROPERTIES LABELS shard ENVIRONMENT "GTEST_TOTAL_SHARDS=4;GTEST_SHARD_INDEX=${shard}")
    endforeach()
endfunction()
