#include "game/liveops/line/LiveopsEndPanel.h"

#include "game/liveops/line/Medal.h"
#include "game/rewards/RewardPanel.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(LiveopsEndPanel)

Handle<Popup> LiveopsEndPanel::Show(EventFarewell farewell) {
    prize = farewell.prize;
    textTitleEnd->SetText(farewell.title);
    textEndEvent->SetText(farewell.words);
    picture->SetSprite("Events/" + farewell.event + "_end");
    medals->SetActive(!farewell.places.empty());
    ShowPlaces(farewell.places);
    AudioManager::PlaySfx(prize ? winSound : endSound);
    Open();
    return this;
}

void LiveopsEndPanel::ShowPlaces(const std::vector<int>& places) {
    while (medals->Children().size() < places.size()) Instantiate(medals->Child(0), &*medals);
    for (std::size_t i = 0; i < medals->Children().size(); ++i) {
        medals->Child(i).SetActive(i < places.size());
        if (i < places.size()) medals->Child(i).Get<Medal>()->Show(places[i]);
    }
}

void LiveopsEndPanel::OnTweenComplete() {
    Popup::OnTweenComplete();
    if (const RewardBatch due = std::exchange(prize, {})) RewardPanel::ShowOwed(due);
}
