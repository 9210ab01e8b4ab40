/*
 * Creates the managers of all groups first, then initializes them in a coroutine that spreads the
 * groups over frames. The map by type owns the managers, while the groups only point to them and
 * keep the order. A failure in either stage leaves its text in the state, and initialization never
 * completes.
 */
#include "game/core/Managers.h"

#include <typeindex>

#include "runtime/base/Log.h"
#include "runtime/base/Run.h"

namespace {
struct State {
    std::vector<std::vector<GameManager*>> groups;
    std::unordered_map<std::type_index, std::unique_ptr<GameManager>> byType;
    bool hasInit = false;
    std::string failure;
};
PerRun<State> state;

void Register(std::string_view name, std::vector<GameManager*>& group) {
    std::unique_ptr<GameManager> manager = ManagerKinds::Make(name);
    GameManager* const known = manager.get();
    // Duplicates are detected by type, so two names for the same class collide too.
    if (!state->byType.try_emplace(known->GetManagerType(), std::move(manager)).second)
        throw ContentError("the manager " + std::string(name) + " is listed twice");
    group.push_back(known);
}

Routine InitializeAll() {
    for (const auto& group : state->groups) {
        for (GameManager* const manager : group) {
            try {
                manager->Initialize();
            } catch (const std::exception& error) {
                state->failure = NameOf(manager->GetManagerType()) + ": " + error.what();
                LogError("[Managers] cannot start " + state->failure);
                // Ends the whole start, so the remaining managers stay uninitialized.
                co_return;
            }
        }
        co_await NextFrame();
    }
    // With a single group initialized in frame 0, the loop resumes in frame 1 and this wait ends
    // in frame 2.
    co_await NextFrame();
    state->hasInit = true;
}
}

void Managers::Start(std::vector<ManagerGroup> groups) {
    try {
        for (const ManagerGroup& group : groups) {
            state->groups.emplace_back();
            for (const std::string& name : group.managers) Register(name, state->groups.back());
        }
    } catch (const GameError& error) {
        state->failure = error.what();
        throw;
    }
    Routines::PersistentHolder().StartRoutine(InitializeAll());
}

bool Managers::HasInit() { return state->hasInit; }
const std::string& Managers::Failure() { return state->failure; }

// Matches the exact type that GetManagerType returned, so asking for a base class does not find a
// derived manager.
GameManager* Managers::Find(const std::type_info& type) {
    const auto found = state->byType.find(type);
    return found == state->byType.end() ? nullptr : found->second.get();
}
