#include "game/quests/side/SideQuestRewardPanel.h"

#include "game/rewards/RewardElement.h"
#include "game/rewards/Rewards.h"
#include "game/save/GameUtils.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/NewsQueue.h"

REGISTER(SideQuestRewardPanel)

namespace {
struct PassEnd {
    int mapId = 0;
    std::vector<SideQuestPrize> prizes;
    FIELDS(PassEnd, mapId, prizes)
};

Handle<Popup> ShowPassEnd(const EndedEvent& event) {
    const auto end = FromJson<PassEnd>(event.details);
    SideQuestRewardPanel::Instance()->Show(end.prizes, end.mapId);
    return SideQuestRewardPanel::Instance();
}

const ResultPopup passResultPopup("side_quest", {.task = [](const EndedEvent&) { return std::string("side_quest_reward"); },
                                                 .open = &ShowPassEnd,
                                                 .showsPrizes = true});
}

void SideQuestRewardPanel::Announce(const std::vector<SideQuestPrize>& prizes, int mapId) {
    const std::string island = std::to_string(mapId);
    EndedEvent ended{.kind = "side_quest",
                     .event = "side_quest_" + island,
                     .nameKey = "name_island_" + island,
                     .details = ToJson(PassEnd{mapId, prizes})};
    for (const SideQuestPrize& prize : prizes) ended.prizes.push_back(prize.item);
    NewsQueue::EventEnded(std::move(ended));
}

void SideQuestRewardPanel::Show(const std::vector<SideQuestPrize>& prizes, int mapId) {
    if (prizes.empty()) return;
    Open();
    titleText->SetText(GameUtils::GetTranslateText("Rewards") + " " + GameUtils::GetTranslateText("name_island_" + std::to_string(mapId)));
    AudioManager::PlaySfx(appearClip);
    for (const auto& [cell, item] : std::exchange(elements, {})) Destroy(cell);
    for (const SideQuestPrize& prize : prizes) {
        const Handle<SceneObject> cell = Instantiate(prize.isPremium ? premiumElement : normalElement, rewardHolder.Peek());
        cell->Get<RewardElement>()->Init(prize.item.id, prize.item.count);
        elements.emplace_back(cell, prize.item);
    }
    DelayInvoke([this] { list->BringIntoView(*elements.back().first, 1); }, 0.3);
}

// Shrinks the list to its content, so that a few rewards are centred.
void SideQuestRewardPanel::OnFrame() {
    const Vector2 room = list->Object().Parent()->Size();
    list->Object().SetSize({std::min(room.x, rewardHolder->Size().x), room.y});
}

void SideQuestRewardPanel::OnClickClose() {
    if (!IsOpen()) return;
    for (const auto& [cell, item] : elements) Rewards::Fly({item}, *cell);
    AudioManager::PlaySfx(disappearClip);
    RunTweenClosePopup();
}

void SideQuestRewardPanel::OnTweenComplete() {
    Popup::OnTweenComplete();
    Destroy(Object());
}
