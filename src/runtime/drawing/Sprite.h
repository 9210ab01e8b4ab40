// A picture of the game by its key, such as "Icons/m_21.png". Copying one costs nothing; an empty one shows nothing.
#pragma once

#include "runtime/base/Math.h"
#include "runtime/drawing/Atlas.h"

class AttributeReader;

class Sprite {
public:
    Sprite() = default;
    explicit Sprite(const AtlasSprite* picture) : picture(picture) {}
    // Empty where there is no such picture.
    static Sprite Find(std::string_view key);
    // Always answers on a later frame, with an empty sprite where there is none.
    static void Request(std::string key, std::function<void(Sprite)> then);

    explicit operator bool() const { return picture != nullptr; }
    bool operator==(const Sprite&) const = default;
    const AtlasSprite& operator*() const { return *picture; }
    const AtlasSprite* operator->() const { return picture; }
    std::string_view Key() const;

    // In pixels of the interface; nothing when empty.
    Vector2 Size() const { return picture ? Vector2{picture->width, picture->height} : Vector2{}; }
    // In units of the world, around its pivot.
    Rect WorldRect() const;

    // Other looks of the same picture, made when they are first asked for.
    Sprite Grey() const;
    Sprite Outline() const;  // a white rim that lies behind the picture, a little larger than it

private:
    const AtlasSprite* picture = nullptr;
};

// An unknown key is a mistake in the file.
void ReadAttribute(AttributeReader& reader, std::string_view text, Sprite& sprite);
