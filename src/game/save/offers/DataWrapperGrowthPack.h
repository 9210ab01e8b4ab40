// The growth fund: rewards for reaching levels, for players who have bought it.
#pragma once

class DataWrapperGrowthPack {
public:
    static bool HasClaimedPack(int packIndex);
    static int TotalPackClaimed();
    static void ClaimPack(int packIndex);
};
