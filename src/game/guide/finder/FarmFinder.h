// Points the find arrow at a plot, an animal or a decoration. If the player has none, opens the build menu.
#pragma once

#include "runtime/base/Standard.h"

class FarmFinder {
public:
    using Ids = std::vector<std::string>;

    static void HandleAnimal(const std::string& id) { ShowAnimal({id}); }
    static void HandleFarm(const std::string& plantId);
    static void HandleDecoration(const std::string& id);        // shows its card in the build menu
    static void HandleDecorationSource(const std::string& id);  // points at the placed decoration, which makes the wanted item

    static void ShowAnimal(const Ids& ids);
    // These return whether they found one to point at.
    static bool ShowDecoration(const std::string& id);  // the one nearest to the camera
    static bool ShowFarm();                             // an empty plot, else any
    static bool ShowRipePlot(const std::string& plantId);
    static bool ShowPlotGrowing(const Ids& plantIds);
    static bool ShowEmptyPlotFor(const Ids& plantIds);

private:
    // On other islands, shows the way home on the map instead.
    static void OpenMenuAtHome(int tab);
};
