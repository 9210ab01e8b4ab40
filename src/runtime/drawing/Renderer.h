// Puts the game on the screen, or into picture files when there is no screen.
#pragma once

#include "runtime/base/Math.h"

struct RendererOptions {
    bool window = false;  // without one, nothing is started before the first picture is asked for
    std::string title;
    std::string icon;  // a sprite
    Vector2Int size{1280, 720};
};

class Renderer {
public:
    // Once per run, before the first frame. Throws when no window can be opened.
    static void Start(const RendererOptions& options);
    static bool HasWindow();
    // Paints the current state of all scenes and shows it in the window, at first at most sixty times a second.
    static void DrawFrame();
    // From now on as many frames as the display shows, by our own clock: a late frame does not wait for the next refresh.
    static void RunAtDisplayRate();
    // Paints the current state of all scenes into a PNG file. Throws when it cannot.
    static void SavePicture(const std::filesystem::path& file);
};
