// The testers' bot. It plays the main quests of the island automatically, through the operations that taps call. It is a state machine
// with the idle state "None" and one state for each kind of work. Whenever it is idle, it chooses a quest; it keeps no plan between tasks.
#pragma once

#include "game/save/RecordList.h"
#include "game/save/quests/QuestStates.h"
#include "runtime/scene/Singleton.h"
#include "runtime/scene/StateMachine.h"

class AutoPlayController : public StateMachine, public Singleton<AutoPlayController> {
public:
    static constexpr std::string_view idle = "None";

    static inline PerRun<bool> active;
    static inline PerRun<float> timeExecuteTick;  // duration of the last tick in milliseconds

    // The name of the current task. It does not change while another state clears the way for the task.
    static std::string& CurrentState() { return shared->currentState; }
    // Seconds of game time between two ticks of a task.
    static float& DelayPerClick() { return shared->delayPerClick; }

    // --- States: child objects, named after their classes ---
    template<class T> T& GetState() const { return *Object().GetInChildren<T>(true); }
    template<class T> void CreateAutoPlayState(std::string name = std::string(T::StaticType().name)) {
        if (!Object().GetInChildren<T>(true)) AddStateObject(std::move(name)).template Add<T>();
    }
    // Adds the states that the scene does not contain.
    void BuildStates();
    void BecomeIdle() { ChangeToIndex(0); }

    // --- Quests ---
    // Does nothing for a type of quest that has no state.
    void WorkOn(const Record<QuestState>& quest);
    // Skips the quest that was chosen last, until the player has reached a new level or completed another quest.
    void SkipQuest();
    // True if no task is running and there is no quest to choose.
    bool IsOutOfWork() const;

    // True during a dialog, a tutorial or a level-up, and until the first lessons are completed.
    static bool IsBeingTaught();
    static bool HasCompletedFirstLessons();  // up to the tutorial "tt2_9"
    // Grows with each level and each completed quest.
    static int PlayerProgress();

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
    std::map<std::string, int> passedOver;  // skipped quests, and the value of `PlayerProgress` at that time
    DESCRIBE(AutoPlayController, StateMachine)
};
