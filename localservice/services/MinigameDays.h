// The days of every month on which each minigame runs.
#pragma once

struct MinigameDays {
    static constexpr unsigned lastDay = 0;

    const char* eventName;
    unsigned from, to;
    const char* unlockQuest;
};

// The first four are played with spent energy, the others with finished quests. So far, at most one of each kind runs at a time, but their
// days may overlap: energy and quests count for every running minigame.
inline constexpr MinigameDays minigameDays[] = {
    {"smash", 1, 7, "q7_03"},
    {"egg_miner", 8, 14, "q7_03"},
    {"FindGame_Pearl", 15, 21, "q7_03"},
    {"brick_break", 22, MinigameDays::lastDay, "q7_03"},
    {"merge_valentine", 2, 10, "q11_03"},
    {"Merge_Farm", 11, 19, "q11_03"},
    {"Merge_Beach", 20, MinigameDays::lastDay, "q11_03"},
};
