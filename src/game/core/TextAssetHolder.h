// The game's packaged texts, by their path below `content/texts` and without ending: "Config/ConfigLevels".
#pragma once

#include "runtime/base/Standard.h"

class TextAssetHolder {
public:
    // Empty when there is no such text.
    static std::string GetTextAssetContent(std::string_view path);
    // Every text below a folder, in order of their paths.
    static std::vector<std::string> GetAllTextAssetsContent(std::string_view folder);
};
