// The version of the game that is running, such as "1.0.0".
#pragma once

#include "game/core/TextAssetHolder.h"
#include "runtime/base/Json.h"

inline std::string BuildVersion() { return Json::Parse(TextAssetHolder::GetTextAssetContent("build_version"))["version"].AsText(); }
