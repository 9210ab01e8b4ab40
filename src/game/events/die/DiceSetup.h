// The stage of a die, at the top of its board's scene. `templates/dice/DiceStage.xml` (ivory, for the classic board) and
// `DiceStageNoel.xml` (red) are whole stages: camera, die, shadow, trail, dust, and the middle of the board, where the die
// lands. A board is made by placing one as the scene's root and putting its own things below it:
//
//     <object name="Board" template="dice/DiceStage">…</object>
//
//     DiceSetup::GetInstance(DiceName::Classic)->Dice()->Roll(face, [this] { MovePawn(); });
//
// The die is a thing of the world, in the layer Foreground; what should lie below it is no overlay canvas.
#pragma once

#include "game/events/die/DiceName.h"
#include "runtime/scene/Component.h"

class Attitude;
class DiceRoller;

class DiceSetup : public Component {
public:
    // Empty when that board was never loaded or is gone. A hidden one answers, too.
    static Handle<DiceSetup> GetInstance(DiceName name);
    void SubscribeInstance();

    Handle<DiceRoller> Dice() const { return dice; }

    void OnCreated() override;

private:
    Handle<DiceRoller> dice;
    Handle<Attitude> plane;  // of the board, on which the die lands
    DiceName diceName = DiceName::Classic;
    DESCRIBE(DiceSetup, Component, dice, plane, diceName, SubscribeInstance)
};
