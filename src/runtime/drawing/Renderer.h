// Draws the game in its window or, without one, into PNG files.
#pragma once

#include "runtime/base/Math.h"

struct RendererOptions {
    bool window = false;  // if false, the renderer opens when the first PNG file is saved
    std::string title;
    std::string icon;  // key of a sprite
    Vector2Int size{1280, 720};
};

class Renderer {
public:
    // Call this once per run, before the first frame. Throws if no window can be opened.
    static void Start(const RendererOptions& options);
    static bool HasWindow();
    // Draws the current state of all scenes in the window. Until RunAtDisplayRate is called, it waits
    // for a rate of 60 to 119 frames a second: that of the display, divided by a whole number.
    static void DrawFrame();
    // From now on, draws as many frames as the display shows. Turns vertical sync off and uses our own clock, so that a late frame does not
    // wait for the next refresh.
    static void RunAtDisplayRate();
    // Saves the current state of all scenes as a PNG file. Throws if that fails.
    static void SavePicture(const std::filesystem::path& file);
};
