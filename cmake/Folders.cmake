# One source folder is one library: every .cpp below it belongs to it, so that a new file needs no word here.

# precompile(NAME header...): headers that are compiled once for all who name NAME as their HEADERS.
function(precompile name)
    file(CONFIGURE OUTPUT ${name}.cpp CONTENT "")
    add_library(${name} OBJECT ${CMAKE_CURRENT_BINARY_DIR}/${name}.cpp)
    target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR}/src)
    target_precompile_headers(${name} PRIVATE ${ARGN})
    # The compiler's cache would answer with one made before a comment has changed, and then no file can use it.
    set_target_properties(${name} PROPERTIES CXX_COMPILER_LAUNCHER "")
endfunction()

# Sets `sources` to all .cpp below a folder, without those of the subfolders named after it.
function(find_sources directory)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${directory}/*.cpp)
    foreach(sub ${ARGN})
        list(FILTER sources EXCLUDE REGEX "/${sub}/")
    endforeach()
    set(sources ${sources} PARENT_SCOPE)
endfunction()

# With WHOLE_FOLDERS the files that lie side by side are compiled as one, in half the time. So names in their
# anonymous namespaces must differ.
function(compile_by_folder target)
    if(NOT WHOLE_FOLDERS)
        return()
    endif()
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
# OBJECT libraries keep the registrations of components, which a static library would drop.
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

# suite(NAME DIRECTORY HEADERS precompiled [EXCEPT sub...] LINK lib...): one test program for one folder of tests.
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
    gtest_discover_tests(${name} WORKING_DIRECTORY ${PROJECT_SOURCE_DIR} DISCOVERY_TIMEOUT 60 DISCOVERY_MODE PRE_TEST)
endfunction()
