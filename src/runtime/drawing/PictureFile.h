// A PNG file that does not belong to the game, such as a downloaded one. Its sprite can be used as long as this object exists.
#pragma once

#include "runtime/base/Handle.h"
#include "runtime/drawing/Sprite.h"

class PictureFile : public Referable {
public:
    explicit PictureFile(const std::filesystem::path& file);
    // Empty if the file is missing or no image.
    Sprite GetSprite() const { return picture ? Sprite(&*picture) : Sprite(); }

private:
    std::optional<AtlasSprite> picture;
};
