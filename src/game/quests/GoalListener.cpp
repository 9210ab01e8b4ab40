/*
 * Translates quest types into the messages they count, and messages into new progress.
 * ProgressAfter stores nothing: the caller passes the old progress in and has to keep the result.
 */
#include "game/quests/GoalListener.h"

#include "game/core/MessageManager.h"

QenMessageType GoalListener::MessageOfType(int questType) {
    using enum QenMessageType;
    // The position is the quest type: 0 is OnMiningResource, 2 is OnBuildHouse. Reordering the
    // entries would change what existing quests count.
    constexpr std::array byType{OnMiningResource, OnReceiveItem,    OnBuildHouse,      OnStartCrafting,
                                OnConsumeItem,    OnReachQuestZone, OnPlaceDecoration, OnCompleteQuest};
    return questType >= 0 && questType < int(byType.size()) ? byType[std::size_t(questType)] : None;
}

void GoalListener::ListenTo(QenMessageType type) { MessageManager::AddSubscriber(type, this); }
void GoalListener::StopListeningTo(QenMessageType type) { MessageManager::RemoveSubscriber(type, this); }

int GoalListener::ProgressAfter(const Message& message, std::string_view target, int progress) {
    using enum QenMessageType;
    // A lambda, so that the first argument is read as a string only for the message types handled
    // below, not for those that reach the default.
    const auto isMeant = [&] { return message.Get<std::string>(0) == target; };
    switch (message.type) {
        case OnMiningResource:
        case OnPlaceDecoration: return isMeant() ? progress + 1 : progress;
        case OnReceiveItem:
        case OnStartCrafting:
        case OnConsumeItem: return isMeant() ? progress + message.Get<int>(1) : progress;
        case OnBuildHouse: return isMeant() ? message.Get<int>(1) : progress;
        case OnReachQuestZone:
        case OnCompleteQuest: return isMeant() ? 1 : progress;
        default: return progress;
    }
}
