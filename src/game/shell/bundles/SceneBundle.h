// Makes the bundle with an island's images available before the island's scene is loaded. Usually it was downloaded in the
// background long before; if not, the loading screen waits for the download.
#pragma once

#include "game/shell/bundles/RemoteAssets.h"

class SceneBundle {
public:
    explicit SceneBundle(std::string_view sceneName);

    bool IsDone() const { return state->isOpen.has_value(); }
    // True once the bundle is available, so that the scene can be loaded.
    bool IsOpen() const { return state->isOpen.value_or(false); }
    float Progress() const { return state->download ? state->download->Part() : 0; }

private:
    struct State {
        std::shared_ptr<const BundleDownload> download;
        std::optional<bool> isOpen;
    };
    std::shared_ptr<State> state = std::make_shared<State>();
};
