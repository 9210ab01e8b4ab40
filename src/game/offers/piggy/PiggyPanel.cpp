#include "game/offers/piggy/PiggyPanel.h"

#include "game/offers/piggy/PiggyBank.h"
#include "game/save/DataController.h"
#include "game/save/offers/DataWrapperPiggy.h"
#include "runtime/base/Strings.h"
#include "runtime/scene/Tweens.h"

REGISTER(PiggyPanel)

static void PopIn(SceneObject& object, float delay) {
    Tween::StopAll(&object);
    object.SetLocalScale(0);
    ScaleTo(object, 1, 0.3f).Ease(EaseKind::Appear).Delay(delay);
}

void PiggyPanel::Show() {
    LogInfo("Show Piggy");
    Open();
    InitPanel();
    if (DataWrapperPiggy::HasShowTut()) CloseTut();
    else OnClickTut();
    iapButton->SetupPack(DataWrapperPiggy::GetPiggyPackName());
    CustomPack::CountShow(CustomPack::singleOffer, iapButton->PackName());
}

void PiggyPanel::InitPanel() {
    const int gems = DataWrapperPiggy::PiggyProgress(), target = DataWrapperPiggy::GetPiggyTarget();
    const bool isFull = DataWrapperPiggy::HasPiggyMax();
    const float part = float(gems) / float(target);
    const std::string percent = std::to_string(PiggyBank::SalePercent());
    saleIcon->SetActive(isFull);
    gemIcon->SetActive(isFull);
    gemRewardText->SetText(std::to_string(target));
    saleText->SetKey("sale_value", {percent});
    desText->SetKey("text_des_piggy_1", {percent});
    progressBar->Show(part, isFull ? Strings::Get("Max") : std::to_string(gems) + " / " + std::to_string(target));
    belly->SetFillAmount(part);

    const auto end = PiggyBank::EndTime();
    countdown->Object().SetActive(end.has_value());
    if (end) countdown->CountDownTo(*end, [this] { OnClickClose(); });
    iapButton->Get<Button>()->SetInteractable(isFull);
}

void PiggyPanel::OnClickTut() {
    body->SetActive(false);
    tutPanel->SetActive(true);
    for (std::size_t i = 0; i < tutSteps.size(); ++i) PopIn(*tutSteps[i], float(i) * 0.2f);
    PopIn(*closeTut, 1.2f);
    DataWrapperPiggy::HasShowTut() = true;
    DataController::SaveData(false);
}

void PiggyPanel::CloseTut() {
    tutPanel->SetActive(false);
    body->SetActive(true);
}

void PiggyPanel::OnClickClose() {
    CustomPack::CountQuit(iapButton->PackName());
    Leave();
}

void PiggyPanel::Leave() {
    *CustomPack::isAutoOpen = false;
    RunTweenClosePopup();
}
