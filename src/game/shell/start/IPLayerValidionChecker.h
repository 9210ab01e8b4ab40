// Something that must be ready before the player may enter the game: managers, the clock, downloads, the intro.
#pragma once

class IPLayerValidionChecker {
public:
    virtual ~IPLayerValidionChecker() = default;
    virtual bool IsValid() = 0;
};
