// The deep-sea sale, also called the dive: a series of rewards, taken one after the other. It starts only once.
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
