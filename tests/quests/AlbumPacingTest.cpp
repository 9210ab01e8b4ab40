// Simulates how long PaperPlayer needs to fill the card album. Stars are saved for the best pack.
#include <iostream>

#include "game/catalog/ConfigController.h"
#include "game/events/album/CardConfigController.h"
#include "runtime/base/Random.h"
#include "tests/quests/PaperPlayer.h"
#include "tests/support/RunTest.h"

using AlbumPacingTest = RunTest;

TEST_F(AlbumPacingTest, ThreeVisitsADayFillAlbumBeforeItEnds) {
    ConfigController().Initialize();
    const auto& album = CardConfigController::Instance();
    PaperPlayer player;
    player.Play(45);
    player.PlayOn(31);
    const Diary& diary = player.Game().diary;
    constexpr int lastDayOfAlbum = 28;

    double firstThemes = 0;
    const auto daysToFill = [&](int begin) {
        std::set<std::string> owned;
        int stars = 0;  // from duplicate cards
        const auto open = [&](const CountObject& packs) {
            for (int i = 0; i < packs.count; ++i)
                for (const CardConfig& card : album.GenerateCardsFromPack(packs.id.back() - '0'))
                    if (!owned.insert(card.id).second) stars += card.tier;
        };
        const auto spendStars = [&] {
            const int best = int(album.GetStarExchanges().size()) - 1, price = album.GetStarExchanges()[std::size_t(best)].star;
            for (; stars >= price; stars -= price) open({CardCollectionConfig::PackItem(best), 1});
        };
        int days = 0;
        std::optional<int> firstTheme;
        for (; days < lastDayOfAlbum && int(owned.size()) < album.GetMaxUniqueCardCount(); ++days) {
            open({"card_pack_4", 1});  // from the daily quests
            const int from = begin + days * aDay;
            for (const Deed& deed : diary.deeds)
                if (deed.at >= from && deed.at < from + aDay && (deed.kind == Deed::CompleteQuest || deed.kind == Deed::CompleteErrand))
                    open(album.GetPacksOfQuest(deed.amount, deed.kind == Deed::CompleteErrand));
            spendStars();
            if (!firstTheme && std::ranges::all_of(album.GetCardsByTheme(1), [&](const auto& card) { return owned.contains(card.id); }))
                firstTheme = days + 1;
        }
        firstThemes += firstTheme.value_or(99);
        return days;
    };
    double inStory = 0, afterStory = 0;
    constexpr int tries = 20;
    for (int i = 0; i < tries; ++i) {
        inStory += double(daysToFill(*diary.quests.at("q9_03").doneAt)) / tries;
        afterStory += double(daysToFill(diary.endedAt)) / tries;
    }
    std::cout << "days to a full album: " << inStory << " in the story, " << afterStory << " after it; to the first page "
              << firstThemes / tries / 2 << '\n';
    EXPECT_LE(firstThemes / tries / 2, 4);
    EXPECT_GT(inStory, 12);
    EXPECT_LT(inStory, 21);
    EXPECT_LT(afterStory, lastDayOfAlbum);
}
