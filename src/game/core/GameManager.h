// Base class of services that live as long as the run, such as sounds, the catalogues or the player's data. They are initialized in groups,
// one group per frame. In the manager's source file:
//
//     static const ManagerRegistration<AudioManager> registration("AudioManager");
//
// The groups are listed in `content/scenes/Splash.xml`; a manager that is in none of them is not created.
#pragma once

#include "runtime/base/Routine.h"

class GameManager : public RoutineOwner {
public:
    // Called once. All managers exist by then, and those of earlier groups are initialized.
    virtual void Initialize() = 0;
    virtual const std::type_info& GetManagerType() const { return typeid(*this); }
};

// The manager classes that a group may contain, by name.
class ManagerKinds {
public:
    using Maker = std::unique_ptr<GameManager> (*)();
    static void Add(std::string_view name, Maker maker);
    // Throws if there is no class with this name.
    static std::unique_ptr<GameManager> Make(std::string_view name);
};

template<class T>
struct ManagerRegistration {
    explicit ManagerRegistration(std::string_view name) {
        ManagerKinds::Add(name, [] { return std::unique_ptr<GameManager>(new T()); });
    }
};
