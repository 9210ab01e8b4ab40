#include "tests/screens/ScreenTest.h"
#include "tests/support/AsTester.h"

SCREENS_WITH(AsTester<ScreenTest>, Cheats) {
    Begin({.level = 6});
    Press("CheatBar/Bot");
    Picture<"CheatBar">("", 1s);
    Press("CheatBar/Bot");
    Press("Expander/Expand");
    Press("Unfolded/Settings");
    Picture<"SettingPanel">("tester");
    Press("Cheats/Open");
    Picture<"CheatPanel">("goods");
    OpenCheats("Story");
    Picture<"CheatPanel">("story");
    OpenCheats("View");
    FindByName("ViewPage/Developer")->SetActive(true);
    Press("World/Cloud");
    Picture<"CheatPanel">("view");
    Press("Developer/Go");
    Picture<"Bench">();
    Press("Bench/Panel/Popup");
    Picture<"TestPopup">();
}
