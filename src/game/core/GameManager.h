// One of the game's standing services, such as sounds, the catalogues or the player's data. They start in groups,
// one group per frame, and live as long as the run. In the manager's own source file:
//
//     static const ManagerRegistration<AudioManager> registration("AudioManager");
#pragma once

#include "runtime/base/Routine.h"

class GameManager : public RoutineOwner {
public:
    // Called once. Managers of this and earlier groups are there; those of earlier groups are ready.
    virtual void Initialize() = 0;
    virtual const std::type_info& GetManagerType() const { return typeid(*this); }
};

// The kinds of managers that a group may name.
class ManagerKinds {
public:
    using Maker = std::unique_ptr<GameManager> (*)();
    static void Add(std::string_view name, Maker maker);
    // Throws for a name that no kind has.
    static std::unique_ptr<GameManager> Make(std::string_view name);
};

template<class T>
struct ManagerRegistration {
    explicit ManagerRegistration(std::string_view name) {
        ManagerKinds::Add(name, [] { return std::unique_ptr<GameManager>(new T()); });
    }
};
