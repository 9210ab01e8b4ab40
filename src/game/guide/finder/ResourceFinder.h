// Which tree, rock or bush the find arrow shows: the nearest one that can be harvested now, first in the zone where the
// lead character stands, then in those beside it, then in the other open ones. In each zone, what stands behind something
// else comes last, and after all zones what lies under a button. Failing that, whatever comes closest.
#pragma once

#include "runtime/base/Handle.h"

class Mineral;

class ResourceFinder {
public:
    using Minerals = std::vector<Handle<Mineral>>;

    // These tell whether they have shown one.
    static bool HandleResource(const std::string& id);                        // also "r_any", and "r_energy": whatever takes energy
    static bool HandleResourceInstant(const std::string& id);                 // a treasure that needs no helper
    static bool HandleMineralResources(const std::vector<std::string>& ids);  // for a material with these sources; missing tools last
    static bool ShowWithinReach(const std::vector<std::string>& ids);         // only what can be harvested now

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
