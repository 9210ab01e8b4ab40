// The machine that the game runs on, as described in logins and reports. Unknown values are empty or 0.
#pragma once

#include "runtime/base/Standard.h"

class Device {
public:
    // A stable ID for this player on this machine. It is a hash, which reveals nothing about either.
    static std::string Id();
    static std::string Name();
    static std::string Model();
    static std::string Type() { return "Desktop"; }
    static std::string OperatingSystem();
    static std::string OperatingSystemFamily() { return "Linux"; }
    static std::string Processor();
    static int ProcessorCount();
    static int MemoryMegabytes();
    // From 0 to 1; nothing without a battery.
    static std::optional<float> BatteryLevel();

    // Filled in when the renderer opens its window.
    struct Screen {
        std::string graphicsName;
        std::string graphicsType;
        int graphicsMegabytes = 0;
        int width = 0;
        int height = 0;
        float dotsPerInch = 0;
    };
    static Screen& CurrentScreen();
};
