// Counts the progress of one main quest of the current island and notifies the quest's row, which decides whether it is completed.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/quests/QuestData.h"
#include "game/quests/GoalListener.h"
#include "game/save/quests/QuestStates.h"

class QuestListener : public GoalListener, public std::enable_shared_from_this<QuestListener> {
public:
    // Creates a listener for every active quest that has none. All listeners are destroyed when the player leaves the island.
    static void SpawnAll();
    static std::shared_ptr<QuestListener> Find(std::string_view questId);

    explicit QuestListener(const std::string& questId);
    ~QuestListener() override;
    void HandleMessage(const Message& message) override;
    void Unsubscribe();

    const Record<QuestState>& Progress() const { return progress; }
    const Found<QuestData>& Data() const { return data; }  // empty if the quest is no longer in the catalogue
    QenMessageType ListenerType() const { return listenerType; }

    std::function<void()> onCheckUpdateProgress;
    std::function<void()> onCheckComplete;

private:
    void CountWhatWasDoneBefore();

    std::string id;
    Record<QuestState> progress;
    Found<QuestData> data;
    QenMessageType listenerType = QenMessageType::OnDataChange;
};
