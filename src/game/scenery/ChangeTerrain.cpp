/*
 * Derives the look of the river from the completed quests when enabled, and then follows the
 * messages about newly completed ones. The initial state is applied at once, while a later change
 * goes through `Stage`, which moves the camera first and applies the change after a delay. Both
 * ways end in `ChangeWaterFlow` and `ChangeColor`.
 */
#include "game/scenery/ChangeTerrain.h"

#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/island/CameraController.h"
#include "game/island/MapManager.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/scenery/TintFigure.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(ChangeTerrain)

void ChangeTerrain::OnEnabled() {
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
    MapManager::SubscribeMapTeardown(IfAlive(this, [this] { MessageManager::RemoveSubscriber(QenMessageType::OnCompleteQuest, this); }));
    ChangeWaterFlow(!DataWrapperQuest::IsQuestCompleted(questWaterOverFlowId));
    ChangeColor(CleaningStage());
}

int ChangeTerrain::CleaningStage() const {
    // Stops at the first gap: if the first and third quests are completed but not the second, the
    // stage is 1.
    return int(std::ranges::find_if_not(questWaterFilterId, &DataWrapperQuest::IsQuestCompleted) - questWaterFilterId.begin());
}

void ChangeTerrain::ChangeColor(int stage) {
    constexpr int clear = 3;
    // Stages 0 to 3 each need an entry in `colors`; `at` throws if the list is shorter.
    if (stage > clear) return;
    const Color color = colors.at(std::size_t(stage));
    SetColorSprite(color);
    SetColorSkeleton(color);
}

void ChangeTerrain::SetColorSprite(Color color) {
    // Replaces the alpha value too, whereas the waterfall figures keep theirs.
    for (const auto& water : textureHolder->Children()) water->Get<Visual>()->SetColor(color);
}

void ChangeTerrain::SetColorSkeleton(Color color) {
    for (const auto& figure : waterFall->Children()) TintFigure(*figure, color);
}

void ChangeTerrain::HandleMessage(const Message& message) {
    const std::string quest = message.Get<std::string>(0);
    if (quest == questWaterOverFlowId) OnChangeWaterFlow();
    // The stage is counted anew, not taken from the quest's place in the list, so the quest must
    // already be recorded as completed when this message arrives.
    if (Contains(questWaterFilterId, quest)) OnChangeColorTexture(CleaningStage());
}

void ChangeTerrain::OnChangeWaterFlow() {
    Stage(bankView, fxChangeWaterFlow, [this] { ChangeWaterFlow(false); });
}

void ChangeTerrain::OnChangeColorTexture(int stage) {
    if (CraftingUI::IsShowing()) CraftingUI::Instance()->Close();
    Stage(Object().Position(), fxChangeWaterColor, [this, stage] { ChangeColor(stage); });
}

void ChangeTerrain::Stage(Vector3 place, Handle<ParticleEffect> effect, std::function<void()> change) {
    // `untilSeen` is longer than `flight`, so the change happens after the camera has arrived.
    constexpr float flight = 1, untilSeen = 2;
    CameraController::Instance()->ShowFromAfar(place, flight);
    DelayInvoke(
        [this, effect, change = std::move(change)] {
            change();
            effect->Play();
            AudioManager::PlaySfx(sfxChangeTerrain);
        },
        untilSeen);
}
