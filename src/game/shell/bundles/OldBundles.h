// What earlier versions of the game have fetched and nobody needs any more.
#pragma once

#include "runtime/base/Standard.h"

class OldBundles {
public:
    // On the first start of a new version: deletes all versions of bundles that this one does not use.
    static void DeleteAfterUpdate(const std::filesystem::path& cache);
};
