#include "game/travel/Travel.h"
#include "runtime/base/Http.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WithBundles.h"

SCREENS_WITH(WithBundles<ScreenTest>, Bundles) {
    BeginWithASlowLine(900000);
    Picture<"Download">("", 1500ms);

    services.Operate("fail", "1", "/bundles");
    services.Operate("delay", "15000", "1", "/bundles");
    Restart();
    Tap("Buttons/Map");
    Picture<"MapUIPopup">("fetching");
    services.Stop();
    Picture<"MapUIPopup">("failed");
    Http::SetReachable([] { return false; });
    Picture<"MapUIPopup">("offline");
    Travel::GoToMap(3);
    PlayUntilScene("Unfetched");
    Picture<"Notice">("unfetched");
}
