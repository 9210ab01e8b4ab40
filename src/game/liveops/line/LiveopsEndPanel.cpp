#include "game/liveops/line/LiveopsEndPanel.h"

#include "game/liveops/line/Medal.h"
#include "game/save/GameUtils.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/NewsQueue.h"
#include "runtime/drawing/EscapeColorTags.h"

REGISTER(LiveopsEndPanel)

static const ResultPopup ofLines("line", {.task = [](const EndedEvent&) { return std::string("show_end_liveops"); },
                                          .open = [](const EndedEvent& event) { return LiveopsEndPanel::Instance()->Show(event); }});

EndedEvent EventResult::ToEndedEvent(const std::string& event, bool isWon) const {
    EndedEvent ended{.kind = "line", .event = event, .nameKey = "name_" + event, .isWon = isWon, .details = ToJson(*this)};
    if (!prize) return ended;
    ended.prizes = prize->items;
    ended.pending = {prize};
    return ended;
}

Handle<Popup> LiveopsEndPanel::Show(const EndedEvent& event) {
    const auto result = FromJson<EventResult>(event.details);
    textTitleEnd->SetText(result.title);
    textEndEvent->SetText(result.words);
    textPlayerName->SetText(result.player.empty() ? GameUtils::GetTranslateText(event.nameKey) : EscapeColorTags(result.player));
    picture->SetSprite("Events/" + event.event + "_end");
    AudioManager::PlaySfx(event.prizes.empty() ? endSound : winSound);
    Open();
    ShowPlaces(result.places);
    return this;
}

// Up to six medals fit side by side. A longer row fills the panel and shows its last medal only in part, as a hint that it can be scrolled.
void LiveopsEndPanel::ShowPlaces(const std::vector<int>& places) {
    constexpr float frame = 580, margins = 48;  // maximum width of the row, and its margins
    SceneObject& row = *medals->Content();
    while (row.Children().size() < places.size()) Instantiate(row.Child(0), &row);
    for (std::size_t i = 0; i < row.Children().size(); ++i) {
        row.Child(i).SetActive(i < places.size());
        if (i < places.size()) row.Child(i).Get<Medal>()->Show(places[i]);
    }
    SceneObject& window = medals->Object();
    window.SetActive(!places.empty());
    window.SetSize({std::min(frame, float(places.size()) * row.Child(0).Size().x + margins), window.Size().y});
    DelayInvoke([this] { medals->SetNormalizedPosition({0, 1}); });  // after the row's layout
}
