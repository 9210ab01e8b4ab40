// A PNG picture that is no part of the game, such as one that came over the network. It can be shown like any sprite for
// as long as this object lives.
#pragma once

#include "runtime/base/Handle.h"
#include "runtime/drawing/Sprite.h"

class PictureFile : public Referable {
public:
    explicit PictureFile(const std::filesystem::path& file);
    // Empty when the file is missing or no picture.
    Sprite GetSprite() const { return picture ? Sprite(&*picture) : Sprite(); }

private:
    std::optional<AtlasSprite> picture;
};
