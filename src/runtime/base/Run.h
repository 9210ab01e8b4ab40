// One run of the game inside the process. All class-wide state (singletons, static events, counters, pools) belongs to
// it, so that ending a run and starting another is as clean as a new process.
#pragma once

#include "runtime/base/Standard.h"

class Run {
public:
    Run();
    ~Run();
    Run(const Run&) = delete;
    Run& operator=(const Run&) = delete;

    static bool Exists() { return current != nullptr; }

private:
    template<class T> friend class PerRun;

    struct Entry {
        void* value = nullptr;
        void (*destroy)(void*) = nullptr;
    };
    static std::size_t NewIndex();
    static Entry& At(std::size_t index);
    void Remember(std::size_t index) { created.push_back(index); }

    static Run* current;
    std::vector<Entry> entries;
    std::vector<std::size_t> created;
};

// Class-wide state that belongs to the current run: `static inline PerRun<Event<int>> onLevelUp;`
// It is created at its first use and destroyed with the run, in reverse order. Main thread only.
template<class T>
class PerRun {
public:
    T& operator*() const { return Get(); }
    T* operator->() const { return &Get(); }

private:
    T& Get() const {
        Run::Entry& entry = Run::At(index);
        if (!entry.value) {
            T* value = new T();
            Run::Entry& same = Run::At(index);  // creating the value may have resized the table
            same = {value, [](void* old) { delete static_cast<T*>(old); }};
            Run::current->Remember(index);
            return *value;
        }
        return *static_cast<T*>(entry.value);
    }
    std::size_t index = Run::NewIndex();
};

// Base class of singletons that are created at their first use. Each run has its own:
//
//     class SpriteVariants : public RunSingleton<SpriteVariants>
template<class Self>
class RunSingleton {
public:
    static Self& Instance() { return *instance; }

private:
    static inline PerRun<Self> instance;
};
