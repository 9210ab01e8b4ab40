/*
 * Ties the icon to the list of quests while the edition can be played. Refresh adds this game's
 * table of rewards to a collection shared through QuestElement, or removes it, and a completed
 * quest sends a picture of its pieces from its row to the icon. This code only shows the pieces
 * and does not add them to the pool.
 */
#include "minigames/merge/MergeIcon.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/quests/main/QuestPanel.h"
#include "game/rewards/ItemProp.h"
#include "game/save/GameUtils.h"

REGISTER(MergeIcon)

void MergeIcon::Begin() {
    MinigameIcon::Begin();
    Listen({QenMessageType::OnCompleteQuest});
}

std::string MergeIcon::PieceOf(const Merge::QuestMergeRate& rate) const {
    return GetMerge().WithPictureId({"Main_" + std::to_string(rate.mergeItemLevel), 1, false}).id;
}

void MergeIcon::Refresh() {
    MinigameIcon::Refresh();
    EventRewardData& tags = *QuestElement::eventRewardsData;
    const std::string& tag = GetMerge().Row().tag;
    if (!GetEdition().CanBePlayed()) {
        if (tags.Contains(tag)) tags.Remove(tag);
        return;
    }
    if (GetEdition().ReadyCount() >= int(Merge::MergeGameData::fullPool))
        Object().GetInChildren<Badge>(true)->ShowWord(GameUtils::GetTranslateText("Max"));
    if (tags.Contains(tag) || GetMerge().QuestRates().empty()) return;
    // A band holds a start and a length, and both ends of the rate count: 10 to 19 becomes {10,
    // 10}.
    EventReward::Bands bands;
    for (const Merge::QuestMergeRate& rate : GetMerge().QuestRates())
        bands.push_back({{rate.minExp, rate.maxExp - rate.minExp + 1}, {PieceOf(rate), rate.rateByExp, 1}});
    tags.Add(tag, EventReward(std::move(bands)));
}

void MergeIcon::HandleMessage(const Message& message) {
    if (message.type != QenMessageType::OnCompleteQuest) return MinigameIcon::HandleMessage(message);
    const std::string quest = message.Get<std::string>(0);
    const auto data = ConfigWrapperQuest::GetQuestData(quest);
    const auto panel = QuestPanel::Instance();
    const auto row = panel ? panel->GetQuestElement(quest) : Handle<QuestElement>();
    // Without a row in the open panel there is no place to fly from, so nothing is shown.
    if (!data || !row || !IsActive()) return;
    if (const auto* rate = GetMerge().RateOf(data->exp))
        ItemProp::SpawnTo(Object(), {PieceOf(*rate), MergeEdition::PiecesOf(*rate, data->exp)}, ItemProp::OnScreen(row->Object()));
}
