#include "runtime/ui/VideoPlayer.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "runtime/drawing/AtlasTexture.h"

#include <webp/demux.h>

REGISTER(VideoPlayer)

bool VideoPlayer::Play(const std::filesystem::path& file) {
    constexpr int longestEdge = 1920;
    decoder.reset();
    picture.reset();
    frame = nullptr;
    bytes = Files::Read(file).value_or("");
    const WebPData data{reinterpret_cast<const std::uint8_t*>(bytes.data()), bytes.size()};
    Vector2Int size;
    if (!WebPGetInfo(data.bytes, data.size, &size.x, &size.y) || std::max(size.x, size.y) > longestEdge) return false;
    WebPAnimDecoder* const opened = WebPAnimDecoderNew(&data, nullptr);
    if (!opened) return false;
    decoder.reset(opened, WebPAnimDecoderDelete);

    SpriteShape shape{.width = float(size.x), .height = float(size.y)};
    shape.levels.fill(size);
    picture.emplace(shape, [this](std::size_t) { return Pixels(); });
    roundBegan = Clock::RealSeconds();
    frameEnds = 0;
    return true;
}

bool VideoPlayer::DecodeUpToNow() const {
    constexpr int mostAtOnce = 4;  // frames build on each other, so none can be skipped: a slow machine plays slowly
    const double now = Clock::RealSeconds();
    int decoded = 0;
    for (; decoded < mostAtOnce && now - roundBegan >= frameEnds; ++decoded) {
        if (!WebPAnimDecoderHasMoreFrames(decoder.get())) {
            WebPAnimDecoderReset(decoder.get());
            roundBegan = now;
        }
        std::uint8_t* next = nullptr;
        int milliseconds = 0;
        if (!WebPAnimDecoderGetNext(decoder.get(), &next, &milliseconds)) break;
        frame = next;
        frameEnds = milliseconds / 1000.0;
    }
    return decoded > 0;
}

std::vector<std::uint32_t> VideoPlayer::Pixels() const {
    std::vector<std::uint32_t> pixels(std::size_t(picture->levels[0].x) * std::size_t(picture->levels[0].y));
    if (frame) std::memcpy(pixels.data(), frame, pixels.size() * sizeof pixels[0]);
    return pixels;
}

void VideoPlayer::Draw(DrawPass& pass) const {
    if (!picture) return;
    if (DecodeUpToNow()) AtlasTexture::Instance().Renew(*picture);
    const Rect box = Object().LocalRect();
    const float scale = std::min(box.width / picture->width, box.height / picture->height);
    const Vector2 size = Vector2{picture->width, picture->height} * scale, center = box.Center();
    pass.list.AddSprite(*picture, Object().World(), {center.x - size.x / 2, center.y - size.y / 2, size.x, size.y}, Tinted(pass));
}
