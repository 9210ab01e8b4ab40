#include "game/island/SpriteAtlasLoader.h"

#include "game/island/MapManager.h"
#include "game/save/PlayerPrefController.h"

REGISTER(SpriteAtlasLoader)

void SpriteAtlasLoader::OnEnabled() {
    const int island = PlayerPrefController::CurrentMap;
    if (island == 1 || island == 2 || !spriteRenderer) return;
    const std::string name = std::filesystem::path(spriteRenderer->GetSprite().Key()).stem();
    Sprite::Request(MapManager::Instance()->MineralMetaTexture() + ".png[" + name + "]", [shown = spriteRenderer](Sprite themed) {
        if (themed && shown) shown->SetSprite(themed);
    });
}
