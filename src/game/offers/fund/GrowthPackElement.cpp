/*
 * Fills one card of the fund popup from a reward and the saved state. The card changes nothing
 * itself: its clicks go to the panel, which claims or buys and then calls InitData again, so the
 * buttons follow the save.
 */
#include "game/offers/fund/GrowthPackElement.h"

#include "game/offers/fund/GrowthPackPanel.h"
#include "game/save/offers/DataWrapperGrowthPack.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Strings.h"

REGISTER(GrowthPackElement)

static Sprite NthOrLast(const std::vector<Sprite>& sprites, std::size_t index) { return sprites.at(std::min(index, sprites.size() - 1)); }

void GrowthPackElement::InitData(const GrowthFund& fund, std::size_t rewardIndex) {
    data = fund.rewards[rewardIndex];
    Object().name = "Level" + std::to_string(data.level);
    // A fund or reward beyond the end of the sprite list gets the last sprite.
    bg->SetSprite(NthOrLast(bgSprites, std::size_t(fund.index)));
    plant->SetSprite(NthOrLast(plantSprites, rewardIndex));
    textReward->SetText(std::to_string(data.energy));
    textLevel->SetText(Strings::Get("Reach level") + " " + std::to_string(data.level));

    const bool isReached = DataWrapperInfo::Level() >= data.level;
    // The order matters. A claimed reward stays claimed whatever else holds, and a level not
    // reached hides the buy button even if the fund is not bought. At level 12, a reward for level
    // 10 in an unbought fund shows btnBuy.
    const auto& shown = DataWrapperGrowthPack::HasClaimedPack(data.id) ? btnClaimed
                        : !isReached                                   ? btnLocked
                        : fund.IsBought()                              ? btnClaim
                                                                       : btnBuy;
    for (const Handle<SceneObject>& button : {btnClaim, btnClaimed, btnBuy, btnLocked}) button->SetActive(button == shown);
}

void GrowthPackElement::OnClickClaim() { GrowthPackPanel::Instance()->Claim(data, Object()); }
void GrowthPackElement::OnClickBuy() { GrowthPackPanel::Instance()->Buy(); }
