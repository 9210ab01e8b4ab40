// The card album: packs are opened, a page is filled, stars are spent, and it ends with its month.
#include "debug/playthrough/month/Month.h"
#include "game/events/album/CardCollection.h"
#include "runtime/app/Sight.h"

namespace {
struct Collector {
    std::size_t mostCards = 0, mostPages = 0;
    int exchanges = 0;
};
PerRun<Collector> collector;

Routine LookThroughAlbum() {
    if (!CardCollection::IsActive()) co_return;
    const CardCollectionData& album = CardCollection::Data();
    collector->mostCards = std::max(collector->mostCards, album.cardCollection.size());
    collector->mostPages = std::max(collector->mostPages, album.themesCompleted.size());
    co_await Month::Tap("LowerStrip/Album");
    co_await Month::Tap("Main/Stars");
    if (IsShown("Offers/Offer0/Exchange")) {
        const int stars = CardCollection::GetMaxStarExchange();
        co_await Month::Tap("Offers/Offer0/Exchange");
        co_await Month::Tap("RewardPanel/Panel/Collect");
        collector->exchanges += CardCollection::GetMaxStarExchange() < stars;
    }
}

std::string MissingOfAlbum() {
    const auto& [cards, pages, exchanges] = *collector;
    const std::size_t albums = CardCollection::Data().eventsCompleted.size();
    if (cards > 0 && pages > 0 && exchanges > 0 && albums > 0) return "";
    return std::to_string(cards) + " cards, " + std::to_string(pages) + " full pages, stars spent " + std::to_string(exchanges) +
           " times, " + std::to_string(albums) + " albums ended";
}

const MonthlyGuest albumCollector("card album", &LookThroughAlbum, &MissingOfAlbum);
}
