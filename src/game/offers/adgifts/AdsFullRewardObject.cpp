#include "game/offers/adgifts/AdsFullRewardObject.h"

#include "backend/VyrClient.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/EnumerableExtension.h"
#include "game/core/JsonHelper.h"
#include "game/core/MessageManager.h"
#include "game/core/TextAssetHolder.h"
#include "game/island/CameraController.h"
#include "game/offers/adgifts/ComebackGift.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/DataController.h"
#include "runtime/drawing/DrawingTweens.h"
#include "runtime/scene/Tweens.h"

REGISTER(AdsFullRewardObject)

namespace {
constexpr const char* shownFlag = "focus_ads_full_object";

std::vector<CountObject> DrawAdGifts(int count) {
    const auto choices = JsonHelper::ArrayFromJson<CountObject>(TextAssetHolder::GetTextAssetContent("reward_ads_full"));
    std::vector<CountObject> gifts;
    for (int i = 0; i < count; ++i) gifts.push_back(EnumerableExtension::PickRandom(choices, 1).at(0));
    return gifts;
}
}

int AdsFullRewardObject::RewardCount() { return DataController::Data().adsFullRewardCount; }

void AdsFullRewardObject::OnCreated() {
    isHere = UpdateRewardCount() > 0;
    character->SetLocalPosition(stationPos);
    character->SetActive(isHere);
    panelText->SetActive(isHere);
    if (const VyrClient* client = VyrClient::GetInstance(); client && client->IsLoggedIn()) AskForComebackReward();
    else VyrClient::onLoginSuccess->Add(this, &AdsFullRewardObject::AskForComebackReward);
}

void AdsFullRewardObject::OnEnabled() { MessageManager::SubscribeWhileEnabled(QenMessageType::OnWatchAdsFull, this); }

void AdsFullRewardObject::AskForComebackReward() {
    ComebackGift::Claim([self = Handle(this)] {
        if (self && self->UpdateRewardCount() > 0) self->Appear();
    });
}

int AdsFullRewardObject::UpdateRewardCount() {
    const RewardBatch comeback = ComebackGift::GetPending();
    const int count = comeback ? int(comeback->items.size()) : RewardCount();
    textRewardCount->SetText(std::to_string(count));
    return count;
}

void AdsFullRewardObject::HandleMessage(const Message&) {
    if (UpdateRewardCount() < 1) return;
    if (isHere) Rejoice();
    else Appear();
    std::vector<std::string>& flags = DataController::Data().flags;
    if (Contains(flags, shownFlag)) return;
    flags.emplace_back(shownFlag);
    DataController::SaveData(false);
    CameraController::Instance()->MoveTo(&Object(), {0, 2, 0}, 1);
}

void AdsFullRewardObject::OnClick() {
    if (!panelText->IsActiveSelf()) return;
    const auto afterwards = [self = Handle(this)] {
        if (self && self->UpdateRewardCount() < 1) self->Disappear();
    };
    if (const RewardBatch comeback = ComebackGift::GetPending()) return RewardPanel::ShowPending(comeback, afterwards);
    if (RewardCount() < 1) return;
    const std::vector<CountObject> gifts = DrawAdGifts(RewardCount());
    DataController::Data().adsFullRewardCount = 0;
    DataController::SaveData(true);
    RewardPanel::Show({gifts, "ads_full_reward", std::string(Constants::GroupVyr::ADS)}, afterwards);
}

void AdsFullRewardObject::Appear() {
    if (std::exchange(isHere, true)) return;
    character->SetActive(true);
    body->SetColor({1, 1, 1, 0});
    Fly(appearPos, stationPos, 1).OnEnd([this] {
        animator->Play("idle", true);
        panelText->SetActive(true);
    });
}

void AdsFullRewardObject::Disappear() {
    isHere = false;
    panelText->SetActive(false);
    Fly(stationPos, disappearPos, 0).OnEnd([this] { character->SetActive(false); });
}

Tween AdsFullRewardObject::Fly(Vector2 from, Vector2 to, float alpha) {
    Tween::StopAll(character.Peek());
    Tween::StopAll(body.Peek());
    animator->Play("move", true);
    character->SetLocalPosition(from);
    FadeTo(*body, alpha, 1).Delay(2);
    return MoveLocalTo(*character, to, Speed{3}).Ease(EaseKind::Linear);
}

void AdsFullRewardObject::Rejoice() {
    fx->Play();
    ScaleTo(*character, Vector2{1, 0.8f}, 0.25f).Ease(EaseKind::Linear).OnEnd([this] {
        ScaleTo(*character, 1, 0.25f).Ease(EaseKind::OutBack);
    });
}
