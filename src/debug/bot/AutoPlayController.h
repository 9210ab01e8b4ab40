// The testers' bot: plays the main quests of the island by itself, through the operations that taps call. It is a state
// machine: "None" while it is idle, and one state for each kind of work. While it is idle it chooses a quest; it keeps no
// plan from one task to the next.
#pragma once

#include "game/save/RecordList.h"
#include "game/save/quests/QuestStates.h"
#include "runtime/scene/Singleton.h"
#include "runtime/scene/StateMachine.h"

class AutoPlayController : public StateMachine, public Singleton<AutoPlayController> {
public:
    static constexpr std::string_view idle = "None";

    static inline PerRun<bool> active;
    static inline PerRun<float> timeExecuteTick;  // milliseconds that the last tick took

    // The task that owns the bot, also while another state clears the way for it.
    static std::string& CurrentState() { return shared->currentState; }
    // Seconds of game time between two ticks of a task.
    static float& DelayPerClick() { return shared->delayPerClick; }

    // --- States. Each is a child with the name of its class ---
    template<class T> T& GetState() const { return *Object().GetInChildren<T>(true); }
    template<class T> void CreateAutoPlayState(std::string name = std::string(T::StaticType().name)) {
        if (!Object().GetInChildren<T>(true)) AddStateObject(std::move(name)).template Add<T>();
    }
    // Adds those that the scene lacks.
    void BuildStates();
    void BecomeIdle() { ChangeToIndex(0); }

    // --- Quests ---
    // Nothing happens for a kind that has no state.
    void WorkOn(const Record<QuestState>& quest);
    // Leaves the quest that it chose last alone, until the player has reached a level or completed another quest.
    void PassOver();
    // No task is running, and there is no quest that it would choose.
    bool IsOutOfWork() const;

    // A dialog, a tutorial or a new level has the screen, or the first lessons are not over.
    static bool IsBeingTaught();
    static bool HasLeftSchool();
    // Rises with each level and each quest of the story.
    static int HowFarThePlayerIs();

    void OnCreated() override;
    void OnFirstFrame() override { StartRoutine(Control()); }

private:
    struct Shared {
        std::string currentState{idle};
        float delayPerClick = 0.75f;
    };
    static inline PerRun<Shared> shared;

    SceneObject& AddStateObject(std::string name);
    Routine Control();
    Record<QuestState> NextQuest() const;
    void ChooseQuest();

    std::string chosenQuest;
    std::map<std::string, int> passedOver;  // with how far the player had come then
    DESCRIBE(AutoPlayController, StateMachine)
};
