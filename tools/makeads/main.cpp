// makeads CAMPAIGN.json ART PICTURES FONT FOLDER: draws the advertisements of one of the local service's campaigns, as
// files named <campaign>_<kind>: an icon, and a picture and a looping video, both in landscape and portrait format.
#include "Poster.h"

#include <webp/encode.h>
#include <webp/mux.h>

#include <cstdio>
#include <fstream>

namespace {
constexpr int longEdge = 960, shortEdge = 540;
// 48 frames of 62 ms make a loop of 2976 ms, just under three seconds.
constexpr int frames = 48, millisecondsPerFrame = 62;

void WritePicture(const Surface& picture, const std::string& file) {
    if (cairo_surface_write_to_png(picture.get(), file.c_str()) != CAIRO_STATUS_SUCCESS) throw GameError(file + ": cannot be written");
}

// Encodes one frame and appends it to the video. A failure is kept in `ok` until the picture and
// the encoder's buffer are released, because neither frees itself when an exception leaves the
// function.
void AddFrame(WebPMux* video, const Surface& frame) {
    WebPConfig config;
    WebPPicture picture;
    WebPMemoryWriter encoded;
    WebPMemoryWriterInit(&encoded);
    if (!WebPConfigInit(&config) || !WebPPictureInit(&picture)) throw GameError("incompatible version of the WebP library");
    config.method = 0;
    config.quality = 82;
    picture.width = Width(frame);
    picture.height = Height(frame);
    picture.writer = WebPMemoryWrite;
    picture.custom_ptr = &encoded;
    // With the X format, the importer skips the fourth byte of a pixel, so the frame is encoded as
    // opaque.
    bool ok = WebPPictureImportBGRX(&picture, cairo_image_surface_get_data(frame.get()), cairo_image_surface_get_stride(frame.get())) &&
              WebPEncode(&config, &picture);
    WebPMuxFrameInfo info{};
    info.bitstream = {encoded.mem, encoded.size};
    info.duration = millisecondsPerFrame;
    info.id = WEBP_CHUNK_ANMF;
    // `true` makes the muxer copy the encoded bytes. Without the copy, clearing `encoded` below
    // would leave the video with dangling data.
    ok = ok && WebPMuxPushFrame(video, &info, true) == WEBP_MUX_OK;
    WebPPictureFree(&picture);
    WebPMemoryWriterClear(&encoded);
    if (!ok) throw GameError("cannot encode a frame of the video");
}

void WriteVideo(const Poster& poster, int width, int height, const std::string& file) {
    const std::unique_ptr<WebPMux, decltype(&WebPMuxDelete)> video(WebPMuxNew(), WebPMuxDelete);
    // The time runs from 0 to 47/48 and stops short of 1. The picture at 1 equals the one at 0, so
    // including it would show the same picture twice in a row at the seam.
    for (int frame = 0; frame < frames; ++frame) AddFrame(video.get(), poster.Scene(width, height, double(frame) / frames));
    // A loop count of 0 means endless repetition.
    const WebPMuxAnimParams forEver{0, 0};
    WebPData bytes{};
    if (WebPMuxSetAnimationParams(video.get(), &forEver) != WEBP_MUX_OK || WebPMuxAssemble(video.get(), &bytes) != WEBP_MUX_OK)
        throw GameError(file + ": cannot assemble the frames of the video");
    std::ofstream out(file, std::ios::binary);
    out.write(reinterpret_cast<const char*>(bytes.bytes), std::streamsize(bytes.size));
    // The assembled file belongs to the caller, so it is released here, before the check below can
    // throw.
    WebPDataClear(&bytes);
    // Flushing pushes out what the stream still buffers, so that a full disk is reported here and
    // not lost in the destructor.
    if (!out.flush()) throw GameError(file + ": cannot be written");
}
}

int main(int count, char** arguments) {
    if (count != 6) {
        std::fprintf(stderr, "usage: makeads CAMPAIGN.json ART PICTURES FONT FOLDER\n");
        return 2;
    }
    try {
        const std::filesystem::path campaign = arguments[1], folder = arguments[5];
        const Poster poster(campaign, arguments[2], arguments[3], arguments[4]);
        std::filesystem::create_directories(folder);
        // For "ads/spring.json" and the folder "out", this is "out/spring".
        const std::string name = folder / campaign.stem();
        WritePicture(poster.Scene(longEdge, shortEdge, 0), name + "_landscape.png");
        WritePicture(poster.Scene(shortEdge, longEdge, 0), name + "_portrait.png");
        WriteVideo(poster, longEdge, shortEdge, name + "_landscape.webp");
        WriteVideo(poster, shortEdge, longEdge, name + "_portrait.webp");
        WritePicture(poster.Icon(192), name + "_icon.png");
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
