// The pictures that an island cannot be loaded without. Mostly they are on the device long before the player sails; if
// not, they are fetched under the loading screen.
#pragma once

#include "game/shell/bundles/RemoteAssets.h"

class SceneBundle {
public:
    explicit SceneBundle(std::string_view sceneName);

    bool IsDone() const { return state->isOpen.has_value(); }
    // Once it is done: the scene can be loaded.
    bool IsOpen() const { return state->isOpen.value_or(false); }
    float Progress() const { return state->download ? state->download->Part() : 0; }

private:
    struct State {
        std::shared_ptr<const BundleDownload> download;
        std::optional<bool> isOpen;
    };
    std::shared_ptr<State> state = std::make_shared<State>();
};
