#include "tests/screens/ScreenTest.h"
#include "tests/support/OnTheFarm.h"

SCREENS_WITH(OnTheFarm<ScreenTest>, Crops) {
    StartGameAt({.level = 9});
    PutUpPlots(6);
    Picture<"Farm">("empty");
    TapThing(*Plot(0));
    Play(1s);
    Tap("Seeds/p_02");
    Picture<"PlantingUI">();
    SweepFrom("Seeds/p_02");
    TapThing(*Plot(0));
    Picture<"Farm">("sprouting");
    Away(6min);
    Picture<"Farm">("growing", 4s);
    for (const Handle<Farm>& plot : Farm::All()) plot->ForceComplete();
    TapThing(*Plot(0));
    TapWhenReady("Panel/Cutter");
    Picture<"HarvestCropUI">();
}

SCREENS_WITH(OnTheFarm<ScreenTest>, Pens) {
    StartGameAt({.level = 11, .items = {{"m_10", 2}, {"m_11", 2}}});
    for (const char* id : {"a_02", "a_03", "a_01"}) PutUp("Animals", id);
    TapThing(*First<Animal>("a_02"));
    TapThing(*First<Animal>("a_03"));
    Picture<"Animal">("eating");
    Play(6s);
    TapThing(*First<Animal>("a_03"));
    Picture<"Animal">("waiting");
}

SCREENS_WITH(OnTheFarm<ScreenTest>, Ornaments) {
    StartGameAt({.level = 6, .items = {{"m_21", 40}, {"ss_003", 400}}});
    for (const char* id : {"d_57", "d_11", "d_09", "d_10"}) PutUp("Decorations", id);
    Picture<"Decoration">();
    Hold("Decoration/d_10", 1.2s);
    Picture<"Decoration">("lifted");
}
