/*
 * Fills the lagoon board's own widgets from the event's config and saved data. Refresh hands each
 * milestone its index and a callback, then moves the two bars; a tap on a milestone comes back
 * through that callback and opens the preview of its prizes. The same hint opens from OnClickTut
 * and when the player has no throws left.
 */
#include "game/events/boards/LiveopsDiceMainUI.h"

#include "game/events/boards/DiceAdapters.h"
#include "game/save/GameUtils.h"
#include "runtime/scene/Tweens.h"

REGISTER(LiveopsDiceMilestoneElement)
REGISTER(LiveopsDiceMainUI)

namespace {
LiveopsDiceController& Lagoon() { return LiveopsDiceController::Instance(); }
}

void LiveopsDiceMilestoneElement::SetupData(int number, std::function<void(int)> onTap) {
    index = number;
    onClick = std::move(onTap);
}

void LiveopsDiceMilestoneElement::Init() {
    const LiveopsDiceData& data = *Lagoon().Data();
    const std::string point = std::to_string(Lagoon().Config()->milestones[std::size_t(index)].point);
    // Only the current milestone shows progress: with 30 points collected of 100 it reads
    // "30/100", and the others show just "100".
    textPoint->SetText(index == data.currentMilestone ? std::to_string(data.currentPoint) + "/" + point : point);
    tick->SetActive(index < data.currentMilestone);
}

DiceEvent& LiveopsDiceMainUI::Board() const { return Lagoon(); }
std::vector<std::pair<std::string, Handle<SceneObject>>> LiveopsDiceMainUI::RewardTargets() const {
    return {{Lagoon().pointId, imageProgress}};
}

void LiveopsDiceMainUI::Refresh() {
    constexpr float secondsToFill = 0.6f;
    const std::size_t marks = Lagoon().Config()->milestones.size();
    for (std::size_t i = 0; i < milestones.size(); ++i) {
        milestones[i]->Object().SetActive(i < marks);
        // The row of elements is fixed in the scene. With 8 elements and 6 milestones the last two
        // are hidden, and they must be skipped because Init would read past the config's list.
        if (i >= marks) continue;
        milestones[i]->SetupData(int(i), [this](int index) { ShowGiftInfo(index); });
        milestones[i]->Init();
    }
    sliderMileStone->MoveTo(Lagoon().PartOfLadder(), secondsToFill);
    sliderEnergy->Show(Lagoon().EnergyTowardsNext(), Lagoon().Config()->energyToRollOnce);
}

void LiveopsDiceMainUI::ShowGiftInfo(int index) {
    popupGiftInfo->ShowAt(milestones[std::size_t(index)]->Object(),
                          LiveopsUtils::PreviewOf(Lagoon().Config()->milestones[std::size_t(index)].reward));
}

void LiveopsDiceMainUI::OnClickTut() {
    constexpr float secondsToRead = 4;
    textTut->SetText(GameUtils::GetTranslateText("dice_hint", {std::to_string(Lagoon().Config()->energyToRollOnce)}));
    // Ends the tweens of an earlier tap, whose delayed hide could otherwise close the reopened
    // hint too early.
    Tween::StopAll(&*popupTut);
    popupTut->SetActive(true);
    popupTut->SetLocalScale(0);
    ScaleTo(*popupTut, 1, 0.3f).Ease(EaseKind::Appear);
    Tween::Delayed(&*popupTut, secondsToRead, [this] { popupTut->SetActive(false); });
}
