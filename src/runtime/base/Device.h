// The machine the game runs on, in the words that logins and reports use. What it does not tell stays empty or 0.
#pragma once

#include "runtime/base/Standard.h"

class Device {
public:
    // Stays the same for this player on this machine, and says nothing about either.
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

    // Known as soon as there is a window.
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
