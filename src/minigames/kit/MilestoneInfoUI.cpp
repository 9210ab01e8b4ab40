#include "minigames/kit/MilestoneInfoUI.h"

#include "game/rewards/RewardElement.h"
#include "minigames/kit/EditionLook.h"

REGISTER(MilestoneInfoUI)
REGISTER(MilestoneInfoElementView)

void MilestoneInfoUI::Show(const Edition& edition, const std::vector<std::vector<RewardAny>>& milestones, std::size_t current,
                           bool hidesDone, const std::vector<std::string>& pictures) {
    using State = MilestoneInfoElementView::State;
    ApplyLook(Object(), edition);
    Open();
    while (rows->Children().size() < milestones.size()) Instantiate(rowTemplate, rows.Peek());
    for (std::size_t i = 0; i < rows->Children().size(); ++i) {
        SceneObject& row = rows->Child(i);
        row.SetActive(i < milestones.size());
        if (i >= milestones.size()) continue;
        const State state = i < current ? State::Completed : i == current ? State::Current : State::Locked;
        const auto view = row.Get<MilestoneInfoElementView>();
        view->SetupData(i, edition.WithPictureId(milestones[i]), state, hidesDone && state == State::Completed);
        view->SetPicture(i < pictures.size() ? pictures[i] : "", state == State::Completed);
    }
    // Scrolls the last completed milestone to the top, with the current one below it.
    InvokeUnique("scroll", 0.1, [this, current] {
        if (current > 0 && !rows->Children().empty())
            scrollView->BringToStart(rows->Child(std::min(current, rows->Children().size()) - 1), 1);
    });
}

void MilestoneInfoElementView::SetPicture(const std::string& sprite, bool isReached) {
    iconEntity->Object().SetActive(!sprite.empty());
    textIndex->Object().Parent()->SetActive(sprite.empty());
    if (sprite.empty()) return;
    iconEntity->SetSprite(sprite);
    iconEntity->SetGrey(!isReached);
}

void MilestoneInfoElementView::SetupData(std::size_t index, const std::vector<CountObject>& rewards, State state, bool hidesRewards) {
    textIndex->SetText(std::to_string(index + 1));
    objCompleted->SetActive(state == State::Completed);
    objHighlight->SetActive(state == State::Current);
    objLock->SetActive(state == State::Locked);
    panelInfo->SetActive(!hidesRewards);
    Object().SetSize({Object().Size().x, hidesRewards ? 78.0f : 108.0f});
    RewardElement::Fill(*panelInfo, rewardTemplate, rewards);
}
