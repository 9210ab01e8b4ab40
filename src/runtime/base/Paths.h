// Folders and programs of a game that runs from its source folder.
#pragma once

#include "runtime/base/Standard.h"

class Paths {
public:
    static std::filesystem::path Content();           // written by hand
    static std::filesystem::path GeneratedContent();  // generated from it by the build
    static std::filesystem::path LocalService();      // the program that stands in for the online services
};
