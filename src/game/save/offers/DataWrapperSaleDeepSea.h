// A ladder of rewards from the deep sea, started once.
#pragma once

#include "runtime/base/Standard.h"

class DataWrapperSaleDeepSea {
public:
    static void InitSale();
    static int& CurrentPackIndex();
    static int GetSaleTotalPack();
    static std::int64_t GetSaleInitTimeStamp();
    static bool& HasSaleCompleted();
};
