/*
 * Spreads ranked rows over the fixed podium places and a list that grows on demand, and compares
 * them with the order stored in preferences to tell each place how far its player has moved. Show
 * reads the old order before it saves the new one, and makes enough places before it fills them.
 * The scroll area is resized last, since its height depends on whether the pinned row was turned
 * on.
 */
#include "game/liveops/leaderboard/BoardRows.h"

#include "game/liveops/leaderboard/LeaderboardElement.h"
#include "runtime/base/Json.h"
#include "runtime/base/Preferences.h"

REGISTER(BoardRows)

namespace {
// The order of the players when the board was last shown.
struct PlacesShown {
    std::string run;
    std::vector<std::string> ids;
    FIELDS(PlacesShown, run, ids)

    // Empty if the board was last shown in an earlier run of the event.
    static PlacesShown In(const std::string& run, const std::string& preference) {
        PlacesShown places;
        if (const auto saved = Json::TryParse(Preferences::GetText(preference))) ReadJson(*saved, places);
        // Text that is missing or cannot be parsed leaves the run empty, so it also ends up as a
        // list without ids.
        return places.run == run ? places : PlacesShown{run, {}};
    }
    int ClimbedBy(const std::string& id, int top) const {
        const auto found = std::ranges::find(ids, id);
        // A player at index 4, the fifth place, who is now second has climbed 4 + 1 - 2 = 3; one
        // who falls from first to third gets 0 + 1 - 3 = -2. An unknown id gives 0, which shows no
        // arrow.
        return found == ids.end() ? 0 : int(found - ids.begin()) + 1 - top;
    }
};
}

void BoardRows::Show(const std::string& event, const std::string& run, const std::vector<BoardRow>& rows) {
    const std::string preference = event + "_places_shown";
    const PlacesShown before = PlacesShown::In(run, preference);
    PlacesShown now{run, {}};
    MakePlaces(rows.size());
    // Hidden by default; the loop turns it on only when it meets the player's own row outside the
    // podium.
    playerElement->Object().SetActive(false);
    for (std::size_t i = 0; i < rows.size(); ++i) {
        const BoardRow& row = rows[i];
        const int top = int(i) + 1, climbed = before.ClimbedBy(row.id, top);
        const bool isOnPodium = i < podium.size();
        // List children are counted from the end of the podium: with three podium places, row 3
        // uses child 0.
        LeaderboardElement& place = isOnPodium ? *podium[i] : *elementHolder->Child(i - podium.size()).Get<LeaderboardElement>();
        place.Object().SetActive(true);
        place.SetupData(*this, row, top, climbed);
        now.ids.push_back(row.id);
        if (!row.isSelf || isOnPodium) continue;
        playerElement->Object().SetActive(true);
        playerElement->SetupData(*this, row, top, climbed);
    }
    LeaveRoomForPinnedRow();
    Preferences::SetText(preference, ToJson(now));
}

void BoardRows::MakePlaces(std::size_t count) {
    // The sizes are unsigned, so two rows minus a podium of three would wrap around to a huge
    // number without this test.
    const std::size_t listed = count > podium.size() ? count - podium.size() : 0;
    while (elementHolder->Children().size() < listed) Instantiate(elementTemplate, &*elementHolder);
    // Surplus list places are hidden and kept for a later, longer board.
    for (std::size_t i = 0; i < elementHolder->Children().size(); ++i) elementHolder->Child(i).SetActive(i < listed);
    for (std::size_t i = count; i < podium.size(); ++i) podium[i]->Object().SetActive(false);
}

void BoardRows::LeaveRoomForPinnedRow() {
    constexpr float heightOfPinnedRow = 62;
    SceneObject& list = rankScroll->Object();
    // The height is remembered once, before the first shrinking; otherwise each Show with a pinned
    // row would take another 62 off the list.
    if (fullHeight == 0) fullHeight = list.Size().y;
    list.SetSize({list.Size().x, fullHeight - (playerElement->Object().IsActiveSelf() ? heightOfPinnedRow : 0)});
}

void BoardRows::ScrollToTop() { rankScroll->SetNormalizedPosition({0, 1}); }

void BoardRows::ShowGift(SceneObject& place, const std::vector<CountObject>& rewards) { popupGiftInfo->ShowAt(place, rewards); }

// Show must have filled the first podium place before, because OnClickGift uses the board and
// rewards stored by SetupData.
void BoardRows::HighlightFirstReward() { podium.front()->OnClickGift(); }
