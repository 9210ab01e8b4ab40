#include "game/island/SpriteAtlasLoader.h"

#include "game/island/MapManager.h"
#include "game/save/PlayerPrefController.h"

REGISTER(SpriteAtlasLoader)

// If the sprite is already from the island's sheet, `name` is the name of the sheet, and nothing is found.
Sprite SpriteAtlasLoader::FindThemed(Sprite picture, std::string_view ending) {
    const std::string name = std::filesystem::path(picture.Key()).stem();
    return Sprite::Find(MapManager::Instance()->MineralMetaTexture() + ".png[" + name + std::string(ending) + "]");
}

void SpriteAtlasLoader::OnEnabled() {
    const int island = PlayerPrefController::CurrentMap;
    if (island == 1 || island == 2 || !spriteRenderer) return;
    if (const Sprite themed = FindThemed(spriteRenderer->GetSprite())) spriteRenderer->SetSprite(themed);
}
