#include "game/liveops/line/LiveopsEndPanel.h"

#include "game/liveops/line/Medal.h"
#include "game/save/GameUtils.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/Herald.h"
#include "runtime/drawing/PlainText.h"

REGISTER(LiveopsEndPanel)

static const EndPanel ofLines("line", {.task = [](const EndedEvent&) { return std::string("show_end_liveops"); },
                                       .open = [](const EndedEvent& event) { return LiveopsEndPanel::Instance()->Show(event); }});

EndedEvent EventFarewell::Note(const std::string& event, bool isWon) const {
    EndedEvent ended{.kind = "line", .event = event, .nameKey = "name_" + event, .isWon = isWon, .details = ToJson(*this)};
    if (!prize) return ended;
    ended.prizes = prize->items;
    ended.owed = {prize};
    return ended;
}

Handle<Popup> LiveopsEndPanel::Show(const EndedEvent& event) {
    const auto farewell = FromJson<EventFarewell>(event.details);
    textTitleEnd->SetText(farewell.title);
    textEndEvent->SetText(farewell.words);
    textPlayerName->SetText(farewell.player.empty() ? GameUtils::GetTranslateText(event.nameKey) : PlainText(farewell.player));
    picture->SetSprite("Events/" + event.event + "_end");
    AudioManager::PlaySfx(event.prizes.empty() ? endSound : winSound);
    Open();
    ShowPlaces(farewell.places);
    return this;
}

// Six stand side by side. With more of them the frame cuts through the next one, which shows that there is more.
void LiveopsEndPanel::ShowPlaces(const std::vector<int>& places) {
    constexpr std::size_t sideBySide = 6;
    SceneObject& row = *medals->Content();
    while (row.Children().size() < places.size()) Instantiate(row.Child(0), &row);
    for (std::size_t i = 0; i < row.Children().size(); ++i) {
        row.Child(i).SetActive(i < places.size());
        if (i < places.size()) row.Child(i).Get<Medal>()->Show(places[i]);
    }
    SceneObject& window = medals->Object();
    const float seen = places.size() > sideBySide ? float(sideBySide) + 0.9f : float(places.size());
    window.SetActive(!places.empty());
    window.SetSize({seen * row.Child(0).Size().x, window.Size().y});
    DelayInvoke([this] { medals->SetNormalizedPosition({0, 1}); });  // once the row is laid out
}
