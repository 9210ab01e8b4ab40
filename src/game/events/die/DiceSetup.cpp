/*
 * Finds the stage of a board by its DiceName, and aligns die and plane when a stage is created. A
 * stage can be found only after SubscribeInstance has added it to the shared list.
 */
#include "game/events/die/DiceSetup.h"

#include "game/events/die/DiceRoller.h"
#include "game/events/die/RigidBody.h"
#include "game/events/die/Rotation3D.h"

REGISTER(DiceSetup)

namespace {
PerRun<std::vector<Handle<DiceSetup>>> diceSetups;
}

Handle<DiceSetup> DiceSetup::GetInstance(DiceName name) {
    // Stages that no longer exist leave empty handles behind. They must go first, since the search
    // below dereferences each handle.
    std::erase_if(*diceSetups, [](const Handle<DiceSetup>& setup) { return !setup; });
    const auto found = std::ranges::find_if(*diceSetups, [&](const Handle<DiceSetup>& setup) { return setup->diceName == name; });
    return found == diceSetups->end() ? Handle<DiceSetup>() : *found;
}

void DiceSetup::SubscribeInstance() { diceSetups->push_back(this); }

void DiceSetup::OnCreated() {
    // Turns a corner of the cube towards the camera, and shows the cube from above.
    Rotation3D& rotation = *dice->Get<Rotation3D>();
    // The right factor acts first: the cube turns about its own y axis, and is then tilted about
    // the world's x axis.
    rotation.SetWorld(AxisAngle({1, 0, 0}, -42) * rotation.World() * AxisAngle({0, 1, 0}, -45));
    dice->SetOriginRotation(ToEuler(rotation.World()));
    // Uses the tilted rotation, so this must follow SetWorld above.
    plane->SetWorld(FromToRotation(plane->Up(), rotation.Up()) * plane->World());
    dice->Get<RigidBody>()->SetGround(&plane->Object(), rotation.Up() * -1);
}
