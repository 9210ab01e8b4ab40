#include "game/core/TextAssetHolder.h"

#include "runtime/base/Content.h"

std::string TextAssetHolder::GetTextAssetContent(std::string_view path) {
    return Content::Read("texts/" + std::string(path) + ".json").value_or("");
}

std::vector<std::string> TextAssetHolder::GetAllTextAssetsContent(std::string_view folder) {
    std::vector<std::string> texts;
    for (const std::string& path : Content::List("texts/" + std::string(folder), ".json"))
        texts.push_back(Content::Read(path).value_or(""));
    return texts;
}
