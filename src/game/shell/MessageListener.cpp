/*
 * Subscribes at creation to the single message type set in the scene, and filters by the fields
 * that matter for that type.
 */
#include "game/shell/MessageListener.h"

#include "game/save/player/DataWrapperInfo.h"

REGISTER(MessageListener)

void MessageListener::OnCreated() { MessageManager::AddSubscriber(messageType, this); }

void MessageListener::HandleMessage(const Message& message) {
    if (IsMeant(message)) onMessageReceived();
}

bool MessageListener::IsMeant(const Message& message) const {
    switch (messageType) {
        // Not every such message carries a cell, so its presence is checked before it is read.
        case QenMessageType::OnMiningResource: return message.Has<Vector2Int>(1) && message.Get<Vector2Int>(1) == cell;
        case QenMessageType::OnBuildHouse: return message.Get<std::string>(0) == id && message.Get<int>(1) == value;
        case QenMessageType::OnCompleteQuest:
        case QenMessageType::OnCompleteTutorial:
        case QenMessageType::OnCompleteDialog: return message.Get<std::string>(0) == id;
        // The level comes from the saved data and not from the message. It must match exactly:
        // going from 4 to 6 in one step does not trigger a listener for 5.
        case QenMessageType::OnLevelUp: return DataWrapperInfo::Level() == value;
        default: return false;
    }
}
