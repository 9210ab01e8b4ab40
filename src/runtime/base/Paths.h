// Where a game that runs from its source folder finds its own things.
#pragma once

#include "runtime/base/Standard.h"

class Paths {
public:
    static std::filesystem::path Content();       // what people write
    static std::filesystem::path MadeContent();   // what the build makes of it
    static std::filesystem::path LocalService();  // the program that answers for the online services
};
