#include "game/events/garden/GardenHolder.h"

#include "backend/VyrAnalytics.h"
#include "game/catalog/events/GardenLook.h"
#include "game/core/JsonHelper.h"
#include "game/core/MessageManager.h"
#include "game/core/TextAssetHolder.h"
#include "game/island/CameraController.h"
#include "runtime/base/Random.h"

REGISTER(GardenHolder)

void GardenHolder::OnCreated() {
    Register(this);
    passiveTutPanel->SetActive(false);
    for (const auto& look : JsonHelper::ArrayFromJson<GardenLook>(TextAssetHolder::GetTextAssetContent("Config/GardenLooks"))) {
        gardenObjectHolders.push_back(look.id == ground->ID() ? ground : Instantiate(gardenObject, &Object())->Get<GardenObjectHolder>());
        gardenObjectHolders.back()->SetUp(look);
    }
    MessageManager::AddSubscriber(QenMessageType::OnDoneLoadMap, this);
}

// Rewards that were still pending are paid when an island has loaded. They may contain versions of garden objects.
void GardenHolder::HandleMessage(const Message&) {
    constexpr double payment = 0.1;
    DelayInvoke([this] { ShowCurrentVersions(); }, payment);
}

Handle<GardenObjectHolder> GardenHolder::GetGardenObjectHolder(std::string_view id) const {
    const auto found = std::ranges::find_if(gardenObjectHolders, [&](const auto& holder) { return holder->ID() == id; });
    return found == gardenObjectHolders.end() ? Handle<GardenObjectHolder>() : *found;
}

void GardenHolder::ResetOverlayAll() const {
    for (const auto& holder : gardenObjectHolders) holder->SetOverlay(false);
}

void GardenHolder::ShowCurrentVersions() const {
    for (const auto& holder : gardenObjectHolders) holder->ShowCurrentVersion();
}

void GardenHolder::LoadAll(int version) {
    constexpr int versions = 3;
    for (const auto& holder : gardenObjectHolders)
        holder->SpawnObject(version < 0 ? Random::Range(1, versions + 1) : version, false, false);
    overview->SetActive(true);
}

void GardenHolder::DeleteAll() {
    ShowCurrentVersions();
    overview->SetActive(false);
}

void GardenHolder::OnClickNoti(const SceneObject& dot) {
    constexpr double readable = 3;
    passiveTutPanel->SetPosition(dot.Position());
    passiveTutPanel->SetActive(true);
    CameraController::Instance()->MoveTo(dot.Position(), 1);
    StopRoutine(deactivatePassiveTutPanel);
    deactivatePassiveTutPanel = DelayInvoke([this] { passiveTutPanel->SetActive(false); }, readable);
    VyrAnalytics::CounterLog({{"start_tut_change", 1}}, "garden_change");
}
