// Everything that the game sells for money is a pack. Its price is that of the store's product that it names.
#pragma once

#include "game/core/CountObject.h"

struct Pack {
    // An amount that is drawn when the pack is granted; without a `max` the fixed one counts.
    struct Range {
        int min = 0;
        int max = 0;
        FIELDS(Range, min, max)
    };

    std::string name;
    std::string id;           // the store's product; several packs may share one
    int lifeTime = 0;         // seconds that a timed sale of it lasts
    int sale = 0;             // percent, for badges
    int quota = 0;            // purchases a day, for flash sales
    int showCoolDown = 3600;  // seconds between two times that it shows itself
    std::vector<std::string> items;
    std::vector<int> amounts;
    std::vector<Range> randomAmounts;  // empty, or one for each item

    int AmountAt(std::size_t index) const { return index < amounts.size() ? amounts[index] : 0; }
    Range RangeAt(std::size_t index) const { return index < randomAmounts.size() ? randomAmounts[index] : Range(); }
    // With their fixed amounts.
    std::vector<CountObject> Contents() const {
        std::vector<CountObject> contents;
        for (std::size_t i = 0; i < items.size(); ++i) contents.emplace_back(items[i], AmountAt(i));
        return contents;
    }
    FIELDS(Pack, name, id, lifeTime, sale, quota, showCoolDown, items, amounts, randomAmounts)
};

struct Packs {
    std::vector<Pack> packs;

    // The first of that name; null where there is none.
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

struct PackTier {
    std::string id;
    float price = 0;
    FIELDS(PackTier, id, price)
};
