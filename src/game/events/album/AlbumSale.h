// Card packs on sale for a day, now and then while an album runs. Who has bought something before is offered three packs and their
// bundle for money, a step cheaper each time they let a sale go by. All others earn one of three packs by watching videos.
//
// One sale at a time; it ends with its time, or when a pack is bought or earned. The preferences remember it, for each album.
#pragma once

#include "game/catalog/offers/Pack.h"

class AlbumSale {
public:
    static constexpr int packs = 3;

    // The one that runs; begins one when it is due.
    static std::optional<AlbumSale> Look();

    bool IsForVideos() const { return isForVideos; }
    std::string PackName(int number) const;  // from 1
    std::string BundleName() const { return PackName(packs + 1); }
    std::int64_t EndTime() const;

    // The first one of an album shows itself, once.
    bool ShouldShowItself() const;

    // --- For videos ---
    int AdsNeeded(int number) const;
    int AdsWatched(int number) const;
    // With the last video the pack is earned, and the sale over: tells what to show.
    std::vector<CountObject> OnCompleteWatchAds(int number) const;

private:
    static std::optional<AlbumSale> NewSale();
    static void SettlePurchase(const std::string& packName);
    bool IsComplete() const;  // all its packs are in the catalogue
    void Begin() const;
    void End(std::int64_t time) const;
    void Count(const std::string& what) const;
    std::string WatchedKey(int number) const;

    static const class PackSettlement settlement;
    bool isForVideos = false;
    int level = 3;  // from 3, the dearest, to 1
};
