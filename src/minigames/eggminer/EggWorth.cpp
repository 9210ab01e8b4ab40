/*
 * Fills one entry of the price list from the catalogue of the current board, which must be an egg
 * mine: fixed points, a range for the magic egg, or a text for the rest.
 */
#include "minigames/eggminer/EggWorth.h"

#include "minigames/eggminer/EggMineController.h"

REGISTER(EggWorth)

using namespace EggsMiner;

static constexpr float smallest = 0.6f;

void EggWorth::OnEnabled() {
    const auto& worth = dynamic_cast<const EggMineController&>(*MinigameBoard::Current()).GetMiner().Catalogue();
    picture->SetSprite("GamePlayTP.png[" + std::string(NameOfValue(kind)) + "]");
    // A kind with twice the default radius would get 1.2 and is held at 1.
    picture->Object().SetLocalScale(std::min(Egg{.typeEgg = kind}.Radius() * smallest / Egg().Radius(), 1.0f));
    gift->SetActive(kind == TypeEgg::bubble);
    const EggInfo* info = worth.InfoOf(kind);
    star->SetActive(info || kind == TypeEgg::Egg_magic);
    // The upper bound is exclusive, so 100 to 200 reads 100–199.
    if (info) words->SetText(std::to_string(info->point));
    else if (kind == TypeEgg::Egg_magic)
        words->SetText(std::to_string(worth.egg_magic.minPoint) + "–" +
                       std::to_string(std::max(worth.egg_magic.minPoint, worth.egg_magic.maxPoint - 1)));
    else words->SetKey(kind == TypeEgg::bubble ? "miner_worth_bubble" : "miner_worth_mystery");
}
