/*
 * Connects the HUD icon to a dice event: it shows the throws and the energy, and opens the board
 * scene. The shared code gets its event through EventOf, so the two concrete icons differ only in
 * the controller they return.
 */
#include "game/events/boards/LiveopsDiceIconController.h"

#include "game/events/boards/DiceBoardUI.h"
#include "game/events/boards/LiveopsDiceController.h"
#include "game/events/boards/LiveopsDiceNoelController.h"

REGISTER(DiceIcon)
REGISTER(LiveopsDiceIconController)
REGISTER(LiveopsDiceNoelIconController)

Handle<Popup> DiceIcon::OpenPopup() {
    if (EventOf().IsActive()) DiceBoardUI::Open(scene);
    return {};
}

bool DiceIcon::IsSceneOpen() const { return DiceBoardUI::IsOpen(); }

void DiceIcon::OnCreated() {
    LineEventIcon::OnCreated();
    EventOf().onUpdateEnergyPoint.Add(this, &DiceIcon::Refresh);
}

void DiceIcon::Refresh() {
    const DiceEvent& board = EventOf();
    // An inactive event leaves the last shown values in place.
    if (!board.IsActive()) return;
    progress->Show(board.EnergyTowardsNext(), board.Config()->energyToRollOnce);
    noti->Show(board.Throws());
    SetHighlighted(board.Throws() > 0);
}

void DiceIcon::PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) {
    // The action name contains the scene set on the icon: a scene named "Lake" answers to
    // "OpenLakeScene".
    if (action == "Open" + scene + "Scene") OnClick();
    else LineEventIcon::PerformTutorialAction(action, std::move(pointAt));
}

DiceEvent& LiveopsDiceIconController::EventOf() const { return LiveopsDiceController::Instance(); }
DiceEvent& LiveopsDiceNoelIconController::EventOf() const { return LiveopsDiceNoelController::Instance(); }
