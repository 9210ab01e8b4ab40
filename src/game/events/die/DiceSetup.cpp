#include "game/events/die/DiceSetup.h"

#include "game/events/die/Attitude.h"
#include "game/events/die/DiceRoller.h"
#include "game/events/die/RigidBody.h"

REGISTER(DiceSetup)

namespace {
PerRun<std::vector<Handle<DiceSetup>>> diceSetups;
}

Handle<DiceSetup> DiceSetup::GetInstance(DiceName name) {
    std::erase_if(*diceSetups, [](const Handle<DiceSetup>& setup) { return !setup; });
    const auto found = std::ranges::find_if(*diceSetups, [&](const Handle<DiceSetup>& setup) { return setup->diceName == name; });
    return found == diceSetups->end() ? Handle<DiceSetup>() : *found;
}

void DiceSetup::SubscribeInstance() { diceSetups->push_back(this); }

void DiceSetup::OnCreated() {
    // Turns a corner of the cube towards the camera, and shows the cube from above.
    Attitude& attitude = *dice->Get<Attitude>();
    attitude.SetWorld(TurnAbout({1, 0, 0}, -42) * attitude.World() * TurnAbout({0, 1, 0}, -45));
    dice->SetOriginRotation(ToAngles(attitude.World()));
    plane->SetWorld(TurnBetween(plane->Up(), attitude.Up()) * plane->World());
    dice->Get<RigidBody>()->SetGround(&plane->Object(), attitude.Up() * -1);
}
