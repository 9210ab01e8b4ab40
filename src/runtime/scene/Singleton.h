// A component that exists only once. `Instance()` also finds it while it is hidden and before its OnCreated. The handle is
// empty if the loaded scenes contain none.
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
    // Call this in OnCreated. The first component stays the instance.
    void Register(T* self) {
        if (*instance) return;
        *instance = self;
        self->OnRegistration();
    }
    // Called once, when the component becomes the instance.
    void OnRegistration() {}

private:
    static inline PerRun<Handle<T>> instance;
};
