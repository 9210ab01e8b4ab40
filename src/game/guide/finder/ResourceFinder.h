// Which tree, rock or bush the find arrow shows: the nearest one that can be harvested now, first in the zone where the
// lead character stands, then in those beside it, then in the other open ones. In each zone, what stands behind something
// else comes last. Failing that, whatever comes closest.
#pragma once

#include "runtime/base/Handle.h"

class Mineral;

class ResourceFinder {
public:
    using Minerals = std::vector<Handle<Mineral>>;

    static void HandleResource(const std::string& id);
    // A treasure that needs no helper: one in the lead character's zone, else the nearest to the camera. False when none stands here.
    static bool HandleResourceInstant(const std::string& id);
    // For a material with these sources.
    static void HandleMineralResources(const std::vector<std::string>& ids);
    // To the lead character, as the crow flies; empty when there are none.
    static Handle<Mineral> GetNearestMineral(const Minerals& minerals);

private:
    // The lead character's zone, the open ones beside it, the other open ones.
    using ByZone = std::array<Minerals, 3>;
    static ByZone SortIntoZones(const Minerals& minerals);

    // Each tells whether it has shown one. The first leaves the lists sorted by the way to go.
    static bool ShowMineralWithPath(ByZone& zones);
    static bool ShowMineralWithoutPath(const ByZone& zones);
    static bool ShowNearestMineral(const Minerals& minerals);
    static bool ShowNearestMineralProducingResource(const std::string& id);
};
