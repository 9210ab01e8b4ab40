// Plays a video without sound, again and again, in real time: an animated WebP file. It keeps the video's shape.
// Pictures are only decoded when they are drawn, so without a window nothing but its clock runs.
#pragma once

#include "runtime/drawing/Atlas.h"
#include "runtime/ui/Graphic.h"

struct WebPAnimDecoder;

class VideoPlayer : public Graphic {
public:
    // False, and nothing is seen, when the file is missing or no video.
    bool Play(const std::filesystem::path& file);

    void Draw(DrawPass& pass) const override;

private:
    // Whether another picture is due than the one before.
    bool DecodeUpToNow() const;
    std::vector<std::uint32_t> Pixels() const;

    std::string bytes;
    std::shared_ptr<WebPAnimDecoder> decoder;  // reads from `bytes`
    std::optional<AtlasSprite> picture;
    mutable const std::uint8_t* frame = nullptr;  // the decoder's
    mutable double roundBegan = 0;
    mutable double frameEnds = 0;  // seconds into the round
    DESCRIBE(VideoPlayer, Graphic)
};
