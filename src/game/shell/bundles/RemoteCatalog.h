// The bundles of this version of the game: the text "bundle_active", which the build writes (cmake/ListBundles.cmake).
#pragma once

#include "game/core/JsonHelper.h"
#include "game/core/TextAssetHolder.h"

struct RemoteCatalog {
    struct Bundle {
        std::string tag;
        std::string version;  // the SHA-256 of its bytes
        std::int64_t bytes = 0;
        FIELDS(Bundle, tag, version, bytes)
    };

    static RemoteCatalog Read() { return JsonHelper::RecordFromJson<RemoteCatalog>(TextAssetHolder::GetTextAssetContent("bundle_active")); }
    // Null for what is installed with the game, or unknown.
    const Bundle* Find(std::string_view tag) const {
        const auto found = std::ranges::find(bundles, tag, &Bundle::tag);
        return found == bundles.end() ? nullptr : &*found;
    }

    std::vector<std::string> m_InternalIds;  // of the versions in use
    std::vector<Bundle> bundles;
    FIELDS(RemoteCatalog, m_InternalIds, bundles)
};
