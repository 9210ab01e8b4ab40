// Which plot, animal or decoration the find arrow shows. Where the player has none yet, the build menu offers one.
#pragma once

#include "runtime/base/Standard.h"

class FarmFinder {
public:
    using Ids = std::vector<std::string>;

    static void HandleAnimal(const std::string& id) { ShowAnimal({id}); }
    static void HandleFarm(const std::string& plantId);
    static void HandleDecoration(const std::string& id);
    static void HandleDecorationSource(const std::string& id);

    static void ShowAnimal(const Ids& ids);
    // These tell whether they have shown one.
    static bool ShowDecoration(const std::string& id);  // the one nearest to the camera
    static bool ShowFarm();                             // an empty plot, else any
    static bool ShowRipePlot(const std::string& plantId);
    static bool ShowPlotGrowing(const Ids& plantIds);
    static bool ShowEmptyPlotFor(const Ids& plantIds);

private:
    // Away from home, the map points there instead.
    static void OpenMenuAtHome(int tab);
};
