/*
 * Creates one element per island at the start and fills in all values again on each Show. An
 * element is named after its map id, and that name is the link between the steps: Show finds the
 * element by it, and ShowIsland builds the text key and the picture path from it. The name field
 * is written back to the preferences when editing ends and once more on closing.
 */
#include "game/settings/profile/ProfilePopup.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/online/VyrController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"

REGISTER(ProfilePopup)

void ProfilePopup::Initialize() {
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas())
        Instantiate(mapElement, &*mapElements)->name = std::to_string(island->mapId);
    inputFieldName->onEndEdit.Add(this, [this](const std::string&) { OnEndEditName(); });
}

void ProfilePopup::Show() {
    const RecordList<CountObject>& gathered = DataWrapperItem::GetColectionData();
    std::size_t kind = 0;
    // Relies on the order of the collection data: entry 0 is material, 1 crop and 2 tool. At least
    // three entries must exist.
    for (const Handle<Text>& counter : {textMaterial, textCrop, textTool}) counter->SetText(std::to_string(gathered[kind++]->count));
    textLevel->SetText(std::to_string(DataWrapperInfo::Level()));
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) ShowIsland(*mapElements->Find(std::to_string(island->mapId)), *island);
    inputFieldName->SetText(PlayerPrefController::PlayerName);
    Open();
}

void ProfilePopup::ShowIsland(SceneObject& element, const MapData& island) {
    // A time stamp of 0 means that the island has never been entered.
    const bool wasEntered = DataWrapperMap::GetMapInitTimeStamp(island.mapId) != 0;
    // An island without a final quest never counts as completed and stays in progress once
    // entered. Exactly one of the three marks below is active.
    const bool isCompleted = wasEntered && !island.finalQuest.empty() && DataWrapperMap::HasMapCompleted(island.mapId);
    element.Find("Completed")->SetActive(isCompleted);
    element.Find("InProgress")->SetActive(wasEntered && !isCompleted);
    element.Find("Locked")->SetActive(!wasEntered);
    element.Find("TextName")->Get<Text>()->SetKey("name_island_" + element.name);
    const Handle<Image> picture = element.Find("Picture")->Get<Image>();
    picture->SetSprite("Travel/island_" + element.name);
    picture->SetGrey(!wasEntered);
}

void ProfilePopup::OnEndEditName() {
    // Drops every "|", so "A|nn" becomes "Ann". If only blanks remain, the old name is kept and
    // put back into the field. Blanks around an accepted name are saved with it.
    const std::string written = ReplaceAll(inputFieldName->GetText(), "|", "");
    if (!Trim(written).empty()) PlayerPrefController::PlayerName = written;
    inputFieldName->SetText(PlayerPrefController::PlayerName);
    VyrController::Instance()->SetUserProperties(PropertyPreset::name, PlayerPrefController::PlayerName);
}

void ProfilePopup::OnClickClose() {
    // Takes over a name that is still being edited when the popup closes.
    OnEndEditName();
    RunTweenClosePopup();
}

void ProfilePopup::OnClickShare() {
    canvasGroup->SetAlpha(0);
    DelayInvoke([this] { canvasGroup->SetAlpha(1); });
}
