// The card album. Cards must be collected, a page filled and stars spent, and the album must end with its month.
#include "debug/playthrough/month/Month.h"
#include "game/events/album/CardCollection.h"
#include "runtime/app/ObjectQueries.h"

namespace {
std::size_t mostCards = 0, mostPages = 0;
int exchanges = 0;

Routine LookThroughAlbum() {
    if (!CardCollection::IsActive()) co_return;
    const CardCollectionData& album = CardCollection::Data();
    mostCards = std::max(mostCards, album.cardCollection.size());
    mostPages = std::max(mostPages, album.themesCompleted.size());
    co_await Month::Tap("LowerStrip/Album");
    co_await Month::Tap("Main/Stars");
    if (IsShown("Offers/Offer0/Exchange")) {
        const int stars = CardCollection::GetMaxStarExchange();
        co_await Month::Tap("Offers/Offer0/Exchange");
        co_await Month::Tap("RewardPanel/Panel/Collect");
        exchanges += CardCollection::GetMaxStarExchange() < stars;
    }
}

std::string MissingOfAlbum() {
    const std::size_t albums = CardCollection::Data().eventsCompleted.size();
    if (mostCards > 0 && mostPages > 0 && exchanges > 0 && albums > 0) return "";
    return std::to_string(mostCards) + " cards, " + std::to_string(mostPages) + " full pages, stars spent " + std::to_string(exchanges) +
           " times, " + std::to_string(albums) + " albums ended";
}

const SimulatedFeature albumCollector({.name = "card album",
                                       .visit = &LookThroughAlbum,
                                       .missing = &MissingOfAlbum,
                                       .news = [] { return std::string(CardCollection::IsActive() ? "CardEventStartEndUI" : ""); },
                                       .holds = [] { return "an album since " + std::to_string(CardCollection::Data().initTimeStamp); }});
}
