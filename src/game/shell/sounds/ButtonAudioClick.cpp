#include "game/shell/sounds/ButtonAudioClick.h"

#include "game/shell/sounds/AudioManager.h"
#include "runtime/ui/Button.h"

REGISTER(ButtonAudioClick)

void ButtonAudioClick::OnFirstFrame() { Get<Button>()->onClick.Add(this, &ButtonAudioClick::OnClick); }
void ButtonAudioClick::OnClick() { AudioManager::PlaySfx(clickClip); }
