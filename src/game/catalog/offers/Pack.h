// Packs, which the game sells for money. A pack's price is that of the store's product.
#pragma once

#include "game/core/CountObject.h"

struct Pack {
    // A random amount, drawn when the pack is granted. Without a `max`, the fixed amount is used.
    struct Range {
        int min = 0;
        int max = 0;
        FIELDS(Range, min, max)
    };

    std::string name;
    std::string id;           // the store's product; several packs may share one
    int lifeTime = 0;         // duration of a timed sale, in seconds
    int sale = 0;             // percent, for badges
    int quota = 0;            // purchases a day, for flash sales
    int showCoolDown = 3600;  // seconds before it is shown automatically again
    std::vector<std::string> items;
    std::vector<int> amounts;
    std::vector<Range> randomAmounts;  // empty, or one for each item

    int AmountAt(std::size_t index) const { return index < amounts.size() ? amounts[index] : 0; }
    Range RangeAt(std::size_t index) const { return index < randomAmounts.size() ? randomAmounts[index] : Range(); }
    // Returns the items with their fixed amounts.
    std::vector<CountObject> Contents() const {
        std::vector<CountObject> contents;
        for (std::size_t i = 0; i < items.size(); ++i) contents.emplace_back(items[i], AmountAt(i));
        return contents;
    }
    FIELDS(Pack, name, id, lifeTime, sale, quota, showCoolDown, items, amounts, randomAmounts)
};

struct Packs {
    std::vector<Pack> packs;

    // Returns the first pack with this name, or null.
    Pack* GetPackByName(std::string_view packName) {
        const auto found = std::ranges::find(packs, packName, &Pack::name);
        return found == packs.end() ? nullptr : &*found;
    }
    int GetPackLifeTime(std::string_view packName) {
        const Pack* pack = GetPackByName(packName);
        return pack ? pack->lifeTime : 0;
    }
    FIELDS(Packs, packs)
};

// The price of a store product, in dollars.
struct PackTier {
    std::string id;
    float price = 0;
    FIELDS(PackTier, id, price)
};
