// Starts and reports the partners' services, around the first scene.
#pragma once

class Partners {
public:
    static void BeforeFirstScene();
    static void AfterFirstScene();
};
