// A drawn sprite, and the pens to draw it with.
#pragma once

#include "ArtMap.h"
#include "runtime/drawing/Atlas.h"

#include <cairo.h>

struct SurfaceDeleter {
    void operator()(cairo_surface_t* surface) const { cairo_surface_destroy(surface); }
};
using Surface = std::unique_ptr<cairo_surface_t, SurfaceDeleter>;

int Width(const Surface& surface);
int Height(const Surface& surface);

// A sprite in each of its sizes, and what the game needs to know of it; the page fills in its levels.
struct Drawn {
    SpriteShape sprite;
    std::array<Surface, 3> sizes;
};

Drawn Draw(const Recipe& recipe);

// Copies a picture to `into`, whose rows are `stride` pixels long. Colours are no longer multiplied by alpha, and clear
// pixels get the colour of their neighbours, so that smoothing at the edges adds no dark seam.
void CopyBled(const Surface& surface, std::uint32_t* into, std::size_t stride);
