// Chooses the resource that the find arrow shows: the nearest one that can be harvested now, first in the lead
// character's zone, then in the adjacent open zones, then in the other open ones. In each zone, resources behind other
// objects come last; those under a button come after all zones. If none can be harvested, the nearest one is shown.
#pragma once

#include "runtime/base/Handle.h"

class Mineral;

class ResourceFinder {
public:
    using Minerals = std::vector<Handle<Mineral>>;

    // These return whether they found one to point at.
    static bool HandleResource(const std::string& id);                        // also "r_any", and "r_energy" for all that cost energy
    static bool HandleResourceInstant(const std::string& id);                 // a treasure that needs no helper
    static bool HandleMineralResources(const std::vector<std::string>& ids);  // sources of a material; those that need a missing tool last
    static bool ShowWithinReach(const std::vector<std::string>& ids);         // only what can be harvested now

    // Returns the one nearest to the lead character in a straight line; empty if there is none.
    static Handle<Mineral> GetNearestMineral(const Minerals& minerals);

private:
    // The lead character's zone, the open zones beside it, and the other open zones.
    using ByZone = std::array<Minerals, 3>;
    static ByZone SortIntoZones(const Minerals& minerals);

    // These return whether they found one to point at. The first one also sorts the lists by distance.
    static bool ShowMineralWithPath(ByZone& zones);
    static bool ShowMineralWithoutPath(const ByZone& zones);
    static bool ShowNearestMineral(const Minerals& minerals);
    static bool ShowNearestMineralProducingResource(const std::string& id);
};
