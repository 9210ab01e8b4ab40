// The sale of card packs, which takes place from time to time while an album is running. Players who have bought
// something before are offered three packs and their bundle for money. Each time they ignore a sale, the next one is
// cheaper. All other players can earn one of three packs by watching ads.
//
// There is one sale at a time. It ends after a day (`lifeTime` of the bundle), or when a pack has been bought or earned.
// Its state is saved in the preferences, separately for each album.
#pragma once

#include "game/catalog/offers/Pack.h"

class AlbumSale {
public:
    static constexpr int packs = 3;

    // Returns the running sale. Starts one if it is due.
    static std::optional<AlbumSale> GetOrStart();

    bool IsForVideos() const { return isForVideos; }
    std::string PackName(int number) const;  // `number` starts at 1
    std::string BundleName() const { return PackName(packs + 1); }
    std::int64_t EndTime() const;

    // Name of the background picture: "bg_Album_Easter.png".
    static std::string Background();

    // Returns true only once per album, because the first sale opens by itself. The caller must then open it.
    bool ShouldShowItself() const;

    // --- Packs for ads ---
    int AdsNeeded(int number) const;
    int AdsWatched(int number) const;
    // Counts an ad as watched. The last one gives the pack and ends the sale. Returns what was given, which may be nothing.
    std::vector<CountObject> OnCompleteWatchAds(int number) const;

private:
    static std::optional<AlbumSale> NewSale();
    static void OnPackBought(const std::string& packName);
    bool IsComplete() const;  // all its packs are in the catalogue
    void Begin() const;
    void End(std::int64_t time) const;
    void ResetAdsWatched() const;
    void Count(const std::string& what) const;
    std::string WatchedKey(int number) const;

    static const class PurchaseHandler purchaseHandler;
    bool isForVideos = false;
    int level = 3;  // price level, from 3 (highest) to 1
};
