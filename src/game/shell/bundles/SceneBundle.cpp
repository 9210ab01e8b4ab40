/*
 * Starts the work in the constructor and reports through a shared state, which the callbacks keep
 * alive even if this object goes first. Scenes without the "MAP_" prefix are open at once.
 */
#include "game/shell/bundles/SceneBundle.h"

SceneBundle::SceneBundle(std::string_view sceneName) {
    constexpr std::string_view island = "MAP_";
    if (!sceneName.starts_with(island)) {
        state->isOpen = true;
        return;
    }
    // "MAP_3" becomes the tag "Map_3".
    const std::string tag = "Map_" + std::string(sceneName.substr(island.size()));
    const auto open = [state = state, tag](bool isPresent) {
        state->isOpen = false;  // done, even if Open throws
        state->isOpen = isPresent && Service<RemoteAssets>::Get().Open(tag);
    };
    Service<RemoteAssets>::Get().GetDownloadSize(tag, [state = state, tag, open](std::optional<std::int64_t> size) {
        // An empty size compares as less than 0, so it ends as not open; size 0 is opened without
        // a download.
        if (size > 0) state->download = Service<RemoteAssets>::Get().Download(tag, open);
        else open(size.has_value());
    });
}
