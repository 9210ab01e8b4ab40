#include "tests/screens/ScreenTest.h"
#include "tests/support/WithAccount.h"

SCREENS_WITH(WithAccount<ScreenTest>, Account) {
    Begin({.level = 12, .items = {{"ss_001", 1240}}});
    OpenFromCorner("Settings");
    Picture<"SettingPanel">("signed_out");
    Press("Account/SignIn");
    Picture<"LoginPanel">();
    Press("Providers/Facebook");
    Picture<"AccountChooser">();
    Press("Sheet/Cancel");
    Picture<"Transaction">("failed");
    TapOverlayAway();
    SignIn("Facebook");
    Picture<"Transaction">("saved");
    TapOverlayAway();
    OpenFromCorner("Settings");
    Picture<"SettingPanel">("signed_in");
    Press("Account/SignOut");
    Picture<"LogOutPanel">();

    GoTo("tablet");
    Begin({.level = 2, .items = {{"ss_001", 15}}});
    backend.Operate("put-document", "Map_1/facebook-ana", "null");
    SignIn("Facebook");
    Picture<"ChooseDataPanel">("waiting");
    Await("Incomplete/Retry");
    Picture<"ChooseDataPanel">("incomplete");
    backend.Operate("put-document", "Map_1/facebook-ana", R"({"data": "{\"id\":1}"})");
    Press("Incomplete/Retry");
    Await("Cloud/Facts/Level", Strings::Get("choose_level", {"12"}));
    Press("Panel/Cloud");
    Picture<"ChooseDataPanel">();
}
