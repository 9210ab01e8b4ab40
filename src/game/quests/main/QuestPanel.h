// The list of the island's main quests at the left edge of the screen. Completed quests show their flying rewards
// and are removed, new quests open for a moment: one at a time, and completed ones first.
#pragma once

#include "game/quests/main/QuestElement.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/interface/ScrollViewHelper.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/CanvasGroup.h"

class QuestPanel : public Component, public Singleton<QuestPanel>, public MainUIPart, public IMessageHandle {
public:
    void SpawnAllQuestListeners() { QuestListener::SpawnAll(); }
    // Adds the missing rows. New rows open for a moment; with `onStartGame`, only those whose dialog starts now.
    void SpawnAllQuestIcons(bool onStartGame);
    void RecycleAllElements();
    void SubscribeNewQuest(QuestElement& row) { newQuestsQueue.emplace_back(&row); }

    // Both return nothing if there is no such row.
    Handle<QuestElement> GetQuestElement(std::string_view questId) const;
    Handle<QuestElement> FirstElement() const { return elementHolder->GetInChildren<QuestElement>(); }
    ScrollViewHelper& Scroll() const { return *scroll; }

    void ForceCompleteQuest(std::string questId);  // for tests and simulations
    void PointAtFirstQuest();
    void Hide() override { Fade(false); }
    void Show() override { Fade(true); }

    Event<> onClickRow;

    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnFirstFrame() override;

private:
    QuestElement& AddQuestIcon(const QuestState& quest);
    QuestElement& GetNewElement();
    void RecycleElement(QuestElement& row);
    void SubscribeCompleteQuest(QuestElement& row);

    Routine Begin();
    Routine CheckQueueQuest();
    Routine ShowCompletion(Handle<QuestElement> row);
    Routine ShowNewQuest(Handle<QuestElement> row);
    Routine ScrollTo(Handle<QuestElement> row);
    void OnCompleteQuest(QuestElement& row);
    void Fade(bool shown);

    Handle<ScrollViewHelper> scroll;
    Handle<SceneObject> elementHolder;
    Template elementTemplate;
    Sound finishQuestClip;
    Handle<CanvasGroup> canvasGroup;
    Handle<SceneObject> hand;

    std::vector<Handle<QuestElement>> activeElements;
    std::deque<Handle<QuestElement>> poolElements;
    std::deque<Handle<QuestElement>> completeQuestsQueue;
    std::deque<Handle<QuestElement>> newQuestsQueue;
    RoutineHandle handTimer;
    DESCRIBE(QuestPanel, Component, scroll, elementHolder, elementTemplate, finishQuestClip, canvasGroup, hand, ForceCompleteQuest,
             PointAtFirstQuest)
};
