// A component of which there is one. `Instance()` finds it in the loaded scenes when it was not created yet, and is
// empty after its destruction.
#pragma once

#include "runtime/scene/Scene.h"

template<class T>
class Singleton {
public:
    static Handle<T> Instance() {
        if (!*instance) {
            *instance = Scenes::FindFirst<T>(true);
            if (*instance) (*instance)->OnRegistration();
        }
        return *instance;
    }
    static bool HasInstance() { return bool(*instance); }

protected:
    // For OnCreated: the first one stays.
    void Register(T* self) {
        if (*instance) return;
        *instance = self;
        self->OnRegistration();
    }
    // Called once, when it becomes the instance.
    void OnRegistration() {}

private:
    static inline PerRun<Handle<T>> instance;
};
