#include "debug/playthrough/Newcomer.h"

#include "game/buildmenu/BuildingUI.h"
#include "game/buildmenu/tabs/TabEnergy.h"
#include "game/characters/CharacterController.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/objects/resources/Mineral.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/Popup.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/story/ArrowFind.h"
#include "game/story/EnergyTutorial.h"
#include "runtime/app/ObjectQueries.h"
#include "runtime/drawing/Screen.h"
#include "runtime/scene/Named.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Pointer.h"

std::string Newcomer::TutorialStepShown() {
    const Handle<SceneObject> spot = SpotOfTutorial();
    return spot && spot->IsActive() ? spot->Parent()->Parent()->name : "";
}

void Newcomer::DoTheNextThing() {
    if (IsInDialogOrTutorial()) {
        Listen();
        return;
    }
    if (HandlePopup()) return;
    if (TouchInputHelper::Instance()->IsBlocked() || FindHarvester(CharacterName::Peter)->IsHarvesting()) return;
    if (!Try("HarvestBubble/Bubble") && !FollowArrow() && !FollowHand()) AskQuest();
}

bool Newcomer::HandlePopup() {
    const Handle<Popup> front = FrontPopup();
    if (!front) return false;
    const std::string popup = front->Object().name;
    if (popup == "UpgradeHouseUI" || popup == "UpgradeBridgeUI") HandOver(popup);
    else if (popup == "MoveObjectUI") Try("MoveObjectUI/Panel/Yes");
    else if (popup == "MapUIPopup") Try("Island2/Isle");
    else if (popup == "BuildingUI" && IsShown("Cards/b_07/Hand")) Try("Cards/b_07");
    else if (popup == "BuildingUI" && BuildingUI::Instance()->EnergyTab()->IsActive()) TakeABreak();
    else if (popup == "CraftingUI" && DataWrapperQuest::GetQuestState("q2_12")) Try("Cards/t_01");
    else if (popup == "CraftingUI" && IsShown("Slots/t_01")) Try("Slots/t_01/Ready");
    else if (popup == "ResourceMissingMultiple") Try("Element1/Find");
    else Leave(*front);
    return true;
}

// Called when the energy is used up: stays away until it has regenerated. The first time, the energy tutorial starts instead.
void Newcomer::TakeABreak() {
    if (!EnergyTutorial::IsDue() && Try("Sheet/Close")) SimulateAbsence(2 * 60 * 60);
}

bool Newcomer::HandOver(const std::string& popup) {
    for (const std::string button : {"/Use", "/Find"})
        for (const std::string row : {"Row1", "Row2", "Row3"})
            if (Try(popup + "/Panel/Rows/" + row + button)) return true;
    return Try(popup + "/Panel/Close");
}

bool Newcomer::FollowArrow() {
    const ArrowFind& arrow = *ArrowFind::Instance();
    if (!arrow.IsActive()) return false;
    const Vector3 tip = arrow.Object().Position();
    if (arrow.SearchId().starts_with("cell_")) {
        const Vector2Int cell = GridBuildSystem::WorldToCell(tip);
        const std::string name = "at " + std::to_string(cell.x) + "," + std::to_string(cell.y);
        Touch(PlaceToTap(name), name);
        return true;
    }
    const auto standing = MapManager::Instance()->GetMineralsById(arrow.SearchId());
    if (standing.empty()) return Try(arrow.SearchId());
    const auto meant = std::ranges::min(standing, {}, [&](const auto& one) { return (one->GetArrowSpot().arrow - tip).XY().Length(); });
    return Try(ScriptNameOf(meant->Object()));
}

bool Newcomer::FollowHand() {
    const Handle<SceneObject> hand = FindByName("FirstWorkshop/Hand");
    if (!hand || !hand->IsActive()) return false;
    const Rect screen{0, 0, float(Screen::Size().x), float(Screen::Size().y)};
    if (!screen.Contains(ScreenPointOf(*hand))) return false;
    for (const auto& element : UIElementsAt(ScreenPointOf(*hand)))
        if (element->IsBelow(UIHolder::Instance()->Object())) return false;
    Touch(ScreenPointOf(*hand), "FirstWorkshop/Hand");
    return true;
}

// Skips side quests and errands.
void Newcomer::AskQuest() {
    for (const auto& quest : DataWrapperQuest::GetAllActiveQuests()) {
        const std::string& id = quest->id;
        if (id.starts_with("qs_") ? id != "qs_daophu1" : id.starts_with("q4_") || id.starts_with("qa_")) continue;
        if (!QuestPanel::Instance()->GetQuestElement(id)) return;
        if (FindByName(id + "/Detail")->LocalScale().x < 0.99f) Try(id + "/Card");
        else Try(id + "/Detail/Find");
        return;
    }
}
