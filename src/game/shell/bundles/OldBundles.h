// Cleans up bundles that were downloaded by earlier versions of the game.
#pragma once

#include "runtime/base/Standard.h"

class OldBundles {
public:
    // On the first start after an update, deletes all bundle versions that the new version of the game does not use.
    static void DeleteAfterUpdate(const std::filesystem::path& cache);
};
