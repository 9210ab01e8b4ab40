// The stage on which a board's die is thrown. The templates `templates/dice/DiceStage.xml` (ivory, for the classic board)
// and `DiceStageNoel.xml` (red) contain everything needed: camera, die, shadow, trail, dust, and the invisible tray on
// which the die lands. To create a board, use one of them as the root of its scene and add the board's objects below it:
//
//     <object name="Board" template="dice/DiceStage">…</object>
//
//     DiceSetup::GetInstance(DiceName::Classic)->Dice()->Roll(face, [this] { MovePawn(); });
//
// The die is drawn in the world, in the layer Foreground. What should appear below it must not be on an overlay canvas.
#pragma once

#include "game/events/die/DiceName.h"
#include "runtime/scene/Component.h"

class Rotation3D;
class DiceRoller;

class DiceSetup : public Component {
public:
    // Empty if the board is not loaded. Finds hidden boards, too.
    static Handle<DiceSetup> GetInstance(DiceName name);
    void SubscribeInstance();

    Handle<DiceRoller> Dice() const { return dice; }

    void OnCreated() override;

private:
    Handle<DiceRoller> dice;
    Handle<Rotation3D> plane;  // the board's plane, on which the die lands
    DiceName diceName = DiceName::Classic;
    DESCRIBE(DiceSetup, Component, dice, plane, diceName, SubscribeInstance)
};
