// The growth fund: rewards by level for who has bought it.
#pragma once

class DataWrapperGrowthPack {
public:
    static bool HasClaimedPack(int packIndex);
    static int TotalPackClaimed();
    static void ClaimPack(int packIndex);
};
