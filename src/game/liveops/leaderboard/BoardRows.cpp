#include "game/liveops/leaderboard/BoardRows.h"

#include "game/liveops/leaderboard/LeaderboardElement.h"
#include "runtime/base/Json.h"
#include "runtime/base/Preferences.h"

REGISTER(BoardRows)

namespace {
// Who stood where at the last look.
struct PlacesShown {
    std::string run;
    std::vector<std::string> ids;
    FIELDS(PlacesShown, run, ids)
};
}

void BoardRows::Show(const std::string& event, const std::string& run, const std::vector<BoardRow>& rows) {
    const std::string key = event + "_places_shown";
    PlacesShown before;
    if (const auto saved = Json::TryParse(Preferences::GetText(key))) ReadJson(*saved, before);
    if (before.run != run) before = {run, {}};
    const auto climbedBy = [&before](const BoardRow& row, int top) {
        const auto found = std::ranges::find(before.ids, row.id);
        return found == before.ids.end() ? 0 : int(found - before.ids.begin()) + 1 - top;
    };
    const std::size_t listed = rows.size() > podium.size() ? rows.size() - podium.size() : 0;
    while (elementHolder->Children().size() < listed) Instantiate(elementTemplate, &*elementHolder);
    for (std::size_t i = 0; i < elementHolder->Children().size(); ++i) elementHolder->Child(i).SetActive(i < listed);
    for (std::size_t i = rows.size(); i < podium.size(); ++i) podium[i]->Object().SetActive(false);

    playerElement->Object().SetActive(false);
    for (std::size_t i = 0; i < rows.size(); ++i) {
        const int top = int(i) + 1, climbed = climbedBy(rows[i], top);
        const bool isOnPodium = i < podium.size();
        LeaderboardElement& place = isOnPodium ? *podium[i] : *elementHolder->Child(i - podium.size()).Get<LeaderboardElement>();
        place.Object().SetActive(true);
        place.SetupData(*this, rows[i], top, climbed);
        if (!rows[i].isSelf || isOnPodium) continue;
        playerElement->Object().SetActive(true);
        playerElement->SetupData(*this, rows[i], top, climbed);
    }
    // The list makes room for the pinned row.
    SceneObject& list = rankScroll->Object();
    if (fullHeight == 0) fullHeight = list.Size().y;
    list.SetSize({list.Size().x, fullHeight - (playerElement->Object().IsActiveSelf() ? heightOfPinnedRow : 0)});

    PlacesShown now{run, {}};
    std::ranges::transform(rows, std::back_inserter(now.ids), &BoardRow::id);
    Preferences::SetText(key, ToJson(now));
}

void BoardRows::ScrollToTop() { rankScroll->SetNormalizedPosition({0, 1}); }

void BoardRows::ShowGift(SceneObject& place, const std::vector<CountObject>& rewards) { popupGiftInfo->ShowAt(place, rewards); }

void BoardRows::HighlightFirstReward() { podium.front()->OnClickGift(); }
