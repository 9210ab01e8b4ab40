// Other looks of sprites, drawn into the free part of the atlas when they are first shown.
#pragma once

#include "runtime/drawing/Atlas.h"

class Looks {
public:
    static Looks& Current();
    Looks();

    const AtlasSprite& Grey(const AtlasSprite& sprite) { return Get(sprite, grey, MakeGrey); }
    const AtlasSprite& Outline(const AtlasSprite& sprite) { return Get(sprite, outlines, MakeOutline); }

private:
    using Made = std::unordered_map<const AtlasSprite*, AtlasSprite>;
    using Make = void (*)(const AtlasSprite& from, AtlasSprite& to);
    static void MakeGrey(const AtlasSprite& from, AtlasSprite& to);
    static void MakeOutline(const AtlasSprite& from, AtlasSprite& to);
    const AtlasSprite& Get(const AtlasSprite& sprite, Made& made, Make make);
    void MakeAgain();

    Made grey, outlines;
};
