// Sets up the backend client from the packaged settings.
#pragma once

class VyrInitialization {
public:
    // Called before the first scene is loaded.
    static void LoadSettings();
    // Called after the first scene is loaded. Requests the configuration and logs in, if `autoInit` is set.
    static void OnRuntimeInitialized();
};
