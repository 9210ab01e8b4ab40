// Plays an animated WebP file without sound, in a loop and in real time. It keeps the aspect ratio of the video. Frames
// are decoded only when they are drawn, so nothing is decoded without a window.
#pragma once

#include "runtime/drawing/Atlas.h"
#include "runtime/ui/Graphic.h"

struct WebPAnimDecoder;

class VideoPlayer : public Graphic {
public:
    // Returns false and shows nothing if the file is missing, too large or no video.
    bool Play(const std::filesystem::path& file);

    void Draw(DrawPass& pass) const override;

private:
    // Returns true if there is a new frame.
    bool DecodeUpToNow() const;
    std::vector<std::uint32_t> Pixels() const;

    std::string bytes;
    std::shared_ptr<WebPAnimDecoder> decoder;  // reads from `bytes`
    std::optional<AtlasSprite> picture;
    mutable const std::uint8_t* frame = nullptr;  // owned by the decoder
    mutable double roundBegan = 0;
    mutable double frameEnds = 0;  // in seconds from roundBegan
    DESCRIBE(VideoPlayer, Graphic)
};
