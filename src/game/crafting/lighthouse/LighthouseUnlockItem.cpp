#include "game/crafting/lighthouse/LighthouseUnlockItem.h"

#include "game/rewards/ItemProp.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/Pointer.h"

REGISTER(LighthouseUnlockItem)

Routine LighthouseUnlockItem::Show(std::string toolId) {
    SpriteController::ShowIcon(toolIcon, toolId);
    toolName->SetKey("name_" + toolId);
    btnContinue->Object().SetActive(false);
    Object().SetActive(true);
    AudioManager::PlaySfx(appearClip);
    showpiece->SetLocalScale(0);
    ScaleTo(*showpiece, 1, 0.3f).Ease(EaseKind::Appear).Delay(0.1f);
    co_await Seconds(1.4);
    btnContinue->Object().SetActive(true);
    btnContinue->SetAlpha(0);
    btnContinue->FadeTo(1, 0.2f);
    co_await Seconds(0.2);
    co_await Until(Pointer::WasPressed);
    ItemProp::SpawnTo(*buttonUnlockPanel, {toolId, 1}, toolIcon->Object().Position(), true);
    Object().SetActive(false);
}
