// Sets the backend client up before the first scene, from the packaged settings.
#pragma once

class VyrInitialization {
public:
    // Before the first scene.
    static void LoadSettings();
    // After it: asks for the configuration and logs in, if the settings want that.
    static void OnRuntimeInitialized();
};
