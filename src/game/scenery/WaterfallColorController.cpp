/*
 * Chooses the look of the water once, on the first frame, and waits for the message that the final
 * quest is completed. That message moves the camera, and after a delay `ClearWater` removes the
 * cover and the tints.
 */
#include "game/scenery/WaterfallColorController.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/scenery/TintFigure.h"
#include "runtime/drawing/DrawingTweens.h"
#include "runtime/ui/Image.h"

REGISTER(WaterfallColorController)

void WaterfallColorController::OnFirstFrame() {
    constexpr int island = 103;
    finalQuest = ConfigWrapperMap::GetMapDataById(island)->finalQuest;
    // With the quest completed, no tint is applied, so the water keeps the colours set in the
    // scene.
    if (DataWrapperQuest::IsQuestCompleted(finalQuest)) goCanvasWater->SetActive(false);
    else Tint(newColor, newColor1, newColor2);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
}

void WaterfallColorController::Tint(Color first, Color second, Color ofSprites) {
    for (const Handle<Puppet>& figure : skeletonAnimations) TintFigure(figure->Object(), first);
    for (const Handle<Puppet>& figure : skeletonAnimations1) TintFigure(figure->Object(), second);
    for (const Handle<SpriteRenderer>& sprite : spriteRenderers) sprite->SetColor(ofSprites);
}

void WaterfallColorController::HandleMessage(const Message& message) {
    // The delay is longer than the flight, so the water clears in view of the camera.
    constexpr float flight = 1.5f, untilSeen = 2;
    if (message.Get<std::string>(0) != finalQuest) return;
    CameraController::Instance()->ShowFromAfar(waterView, flight);
    DelayInvoke([this] { ClearWater(); }, untilSeen);
}

void WaterfallColorController::ClearWater() {
    constexpr Color white{1, 1, 1, 1};
    // The cover is switched off only after its fade has ended, while the tints change at once
    // beneath it.
    FadeTo(*goCanvasWater->GetInChildren<Image>(), 0, 1).OnEnd([cover = goCanvasWater] { cover->SetActive(false); });
    Tint(white, white, white);
}
