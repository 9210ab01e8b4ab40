// Interface of a start condition, such as managers, clock, downloads or intro. The first island is loaded when all conditions are valid.
#pragma once

class IPLayerValidionChecker {
public:
    virtual ~IPLayerValidionChecker() = default;
    virtual bool IsValid() = 0;  // called each frame until it has returned true once
};
