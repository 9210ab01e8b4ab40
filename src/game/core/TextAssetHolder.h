// Reads the game's packaged texts. Paths are relative to `content/texts` and have no extension: "Config/ConfigLevels".
#pragma once

#include "runtime/base/Standard.h"

class TextAssetHolder {
public:
    // Returns an empty text if there is no such file.
    static std::string GetTextAssetContent(std::string_view path);
    // Returns all texts below a folder, sorted by path.
    static std::vector<std::string> GetAllTextAssetsContent(std::string_view folder);
};
