#include "game/save/island/DataWrapperPlant.h"
#include "game/save/player/CharacterName.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/OnTheFarm.h"

SCREENS_WITH(OnTheFarm<ScreenTest>, Crops) {
    StartGameAt({.level = 9});
    Look("at -8,-37");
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
    for (int index = 1; index <= 6; ++index) {
        DataWrapperPlant::CreatePlant("p_0" + std::to_string(index), index);
        Plot(std::size_t(index - 1))->ForceComplete();
    }
    TapThing(*Plot(0));
    Press("Panel/Cutter");
    Picture<"HarvestCropUI">();
}

SCREENS_WITH(OnTheFarm<ScreenTest>, Pens) {
    StartGameAt({.level = 11, .items = {{"m_10", 2}, {"m_11", 2}}});
    for (const auto& [id, cell] : {std::pair{"a_02", "at -9,-37"}, {"a_03", "at -6,-36"}, {"a_01", "at -6,-39"}}) {
        Look(cell);
        PlaceFromMenu("Animals", id);
    }
    TapThing(*First<Animal>("a_02"));
    TapThing(*First<Animal>("a_03"));
    Picture<"Animal">("eating");
    Play(6s);
    TapThing(*First<Animal>("a_03"));
    Picture<"Animal">("waiting");
}

SCREENS_WITH(OnTheFarm<ScreenTest>, Ornaments) {
    StartGameAt({.level = 21, .items = {{"m_21", 50}, {"ss_003", 2300}}, .changeSave = [](GameData& data) {
                     data.unlockCharacter.push_back(int(CharacterName::Grayson));
                 }});
    for (const auto& [id, cell] : {std::pair{"d_04", "at -5,-37"}, {"d_11", "at -9,-34"}, {"d_09", "at -8,-38"}, {"d_10", "at -11,-37"}}) {
        Look(cell);
        PlaceFromMenu("Decorations", id);
    }
    Picture<"Decoration">();
    Hold("Decoration/d_10", 1.2s);
    Picture<"Decoration">("lifted");
}
