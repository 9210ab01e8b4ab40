// Refers to a sprite by its key, such as "Icons/m_21.png". Cheap to copy; an empty one shows nothing.
#pragma once

#include "runtime/base/Math.h"
#include "runtime/drawing/Atlas.h"

class AttributeReader;

class Sprite {
public:
    Sprite() = default;
    explicit Sprite(const AtlasSprite* picture) : picture(picture) {}
    // Empty if there is no such sprite.
    static Sprite Find(std::string_view key);
    // Calls `then` on a later frame, with an empty sprite if there is none.
    static void Request(std::string key, std::function<void(Sprite)> then);

    explicit operator bool() const { return picture != nullptr; }
    bool operator==(const Sprite&) const = default;
    const AtlasSprite& operator*() const { return *picture; }
    const AtlasSprite* operator->() const { return picture; }
    std::string_view Key() const;

    // In UI pixels; 0 if the sprite is empty.
    Vector2 Size() const { return picture ? Vector2{picture->width, picture->height} : Vector2{}; }
    // In world units, relative to the pivot.
    Rect WorldRect() const;

    // Variants of the same sprite, created on first use.
    Sprite Grey() const;
    Sprite Outline() const;  // the shape in white, a little larger, to be drawn behind the sprite

private:
    const AtlasSprite* picture = nullptr;
};

// An unknown key is reported as an error of the file.
void ReadAttribute(AttributeReader& reader, std::string_view text, Sprite& sprite);
