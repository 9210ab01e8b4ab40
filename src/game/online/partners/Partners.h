// Starts the partners' services (attribution, ad mediation) and sends their settings to the backend.
#pragma once

class Partners {
public:
    static void BeforeFirstScene();
    static void AfterFirstScene();
};
