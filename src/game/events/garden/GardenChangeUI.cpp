#include "game/events/garden/GardenChangeUI.h"

#include "backend/VyrAnalytics.h"
#include "game/core/MessageManager.h"
#include "game/events/garden/GardenHolder.h"
#include "game/save/DataController.h"
#include "game/save/events/DataWrapperGarden.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/player/Hint.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(GardenChangeElement)
REGISTER(GardenChangeUI)

namespace {
Handle<GardenObjectHolder> HolderOf(const std::string& id) { return GardenHolder::Instance()->GetGardenObjectHolder(id); }
}

// --- One version ---

void GardenChangeElement::Setup(const std::string& gardenObject, int newVersion, std::function<void(int version)> newOnClick) {
    objectId = gardenObject;
    version = newVersion;
    onClick = std::move(newOnClick);
    Object().SetActive(true);
    SpriteController::ShowIcon(icon, objectId + "_" + std::to_string(version));
}

void GardenChangeElement::OnClick() {
    if (bg->GetSprite() == bgSelect) return;
    HolderOf(objectId)->SpawnObject(version, true, false);
    onClick(version);
    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::changeGardenObject);
}

// --- The popup ---

void GardenChangeUI::Show(const std::string& objectId) {
    if (IsOpen()) ResetCurrentObject();
    objectChoosing = objectId;
    Open();
    GardenHolder::Instance()->ResetOverlayAll();
    std::vector<int>& versions = DataWrapperGarden::GetObjectState(objectId)->versionUnlocked;
    std::ranges::sort(versions);
    while (gardenChangeElements.size() < versions.size())
        gardenChangeElements.push_back(Instantiate(choice, &*choices)->Get<GardenChangeElement>());
    for (std::size_t i = 0; i < gardenChangeElements.size(); ++i)
        if (i < versions.size()) gardenChangeElements[i]->Setup(objectId, versions[i], [this](int version) { Choose(version); });
        else gardenChangeElements[i]->Object().SetActive(false);
    Choose(DataWrapperGarden::GetCurrentElementVersion(objectId));
    textTut->SetActive(!DataWrapperTutorialDialog::IsPassiveTutorialCompleted(Hint::changeGardenObject));
}

void GardenChangeUI::Choose(int version) {
    versionChoosing = version;
    for (const auto& element : gardenChangeElements) element->SetHighlightActive(element->Version() == version);
}

void GardenChangeUI::ResetCurrentObject() const {
    if (GardenHolder::HasInstance()) HolderOf(objectChoosing)->ShowCurrentVersion();
}

void GardenChangeUI::OnClickClose() {
    RunTweenClosePopup();
    ResetCurrentObject();
}

void GardenChangeUI::OnClickConfirmChange() {
    RunTweenClosePopup();
    if (versionChoosing != DataWrapperGarden::GetCurrentElementVersion(objectChoosing))
        VyrAnalytics::CounterLog({{"change_" + objectChoosing + "_" + std::to_string(versionChoosing), 1}}, "garden_change");
    DataWrapperGarden::ChangeElementVersion(objectChoosing, versionChoosing);
    DataController::SaveData(true);
    HolderOf(objectChoosing)->OnStopBuilding();
}

void GardenChangeUI::HandleMessage(const Message& message) {
    if (message.Get<int>(0) == Hint::changeGardenObject) textTut->SetActive(false);
}

void GardenChangeUI::OnEnabled() {
    Popup::OnEnabled();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnCompletePassiveTutorial, this);
}
