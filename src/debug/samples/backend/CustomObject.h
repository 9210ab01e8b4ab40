// A record with fields of several types, for testing the custom data and the storage of the backend.
#pragma once

#include "runtime/base/Json.h"

struct CustomObject {
    std::string address;
    int age = 0;
    std::string birthDay;  // "2001-05-17T00:00:00Z"
    bool isMale = false;
    std::int64_t updateTime = 0;
    std::vector<int> progress;
    FIELDS(CustomObject, address, age, birthDay, isMale, updateTime, progress)
};
