#include "minigames/merge/MergeBoard.h"

#include "game/rewards/ItemProp.h"
#include "game/save/GameUtils.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/Lessons.h"
#include "minigames/kit/MilestoneInfoUI.h"
#include "minigames/kit/SaleUI.h"
#include "minigames/merge/LevelUpUI.h"
#include "minigames/merge/MergeLevelInfoUI.h"

REGISTER(MergeBoard)

using namespace Merge;

static constexpr int flyingPictures = 20;

void MergeBoard::OnCreated() {
    MinigameBoard::OnCreated();
    ApplyLook(Object(), GetEdition());
    *ItemProp::TargetTransformOverriden = {{"", HomeButton()}};
    EnumNames<EntityEnum>::Each([this](std::string_view type, EntityEnum kind) {
        for (int level = 1; level <= GetMerge().Pieces().LastLevel(kind); ++level)
            ItemProp::TargetTransformOverriden->emplace_back(
                GetMerge().WithPictureId({std::string(type) + "_" + std::to_string(level), 1, false}).id, btnSpawn);
    });
    *ItemProp::propCountOverriden = flyingPictures;
    GetEdition().onChange.Add(this, &MergeBoard::UpdateView);
    field->onSelect = [this] { UpdateEntityInfo(); };
    field->onGains = [this](const auto& won) {
        if (!won.milestones.empty()) Show(ShowGains(won));
    };
    field->onCollect = [this](const auto& taken) { Show(ShowCollected(taken)); };
    field->isLesson = [this] {
        const auto lessons = Object().GetInChildren<LessonController>(true);
        return lessons && lessons->IsRunning();
    };
}

void MergeBoard::OnFirstFrame() {
    SeedLesson();
    GetMerge().ChooseSale();
    hasSale = GetMerge().Sale().IsActive();
    Rebuild();
    if (GetMerge().Sale().TakeFirstShow()) ShowSale(true);
}

// Gives the two pieces that the first lesson needs.
void MergeBoard::SeedLesson() {
    constexpr int firstSteps = 1;
    const MergeGameData& data = GetMerge().Data();
    if (!data.IsTutorialCompleted(GetMerge().Row().lesson) && data.GetCurrentTutorialStep() <= firstSteps) GetMerge().GiveFirstPieces();
}

void MergeBoard::Rebuild() {
    field->Build(GetMerge());
    isBuilt = true;
    UpdateView();
    UpdateEntityInfo();
}

// --- Pool, selected piece and sale ---

void MergeBoard::UpdateView() {
    MergeEdition& merge = GetMerge();
    const auto& pool = merge.Data().itemsInPool;
    textEntityPoolCount->SetText(std::to_string(pool.size()));
    panelNextEntitySpawn->SetActive(!pool.empty());
    panelNoEntity->SetActive(pool.empty());
    if (!pool.empty()) {
        const EntityInfo& next = *pool.back();
        iconNextEntitySpawn->SetSprite(merge.Rules().pieces + "[" + std::string(NameOfValue(next.Type())) + "_" +
                                       std::to_string(next.level) + "]");
    }
    sliderHighestMergeProgress->Show(merge.HighestMain() - 1, merge.Pieces().LastLevel(EntityEnum::Main) - 1);
    hasSale = hasSale && merge.Sale().IsActive();
    iconSale->SetActive(hasSale);
}

void MergeBoard::UpdateEntityInfo() {
    const auto& piece = field->Selected();
    panelInfo->SetActive(bool(piece));
    panelInfoDefault->SetActive(!piece);
    btnInfo->SetActive(bool(piece));
    if (!piece) return;
    const std::string name = std::string(NameOfValue(piece->Type())) + "_" + std::to_string(piece->level);
    const std::string suffix = piece->Type() == EntityEnum::Main ? GetMerge().Rules().suffix : "";
    iconEntityMergeInfo->SetSprite(GetMerge().Rules().pieces + "[" + name + "]");
    textEntityMergeInfoName->SetText(GameUtils::GetTranslateText("name_" + name + suffix));
    textEntityMergeInfoDes->SetText(GameUtils::GetTranslateText("des_" + name + suffix));
}

void MergeBoard::OnClickSpawn() {
    if (UIHolder::Instance()->GetPopupActive() > 0 || IsShowing()) return;
    const bool hadPieces = !GetMerge().Data().itemsInPool.empty();
    if (field->SpawnNextEntityInPool(*btnSpawn)) {
        if (GetMerge().Data().itemsInPool.empty()) AutoShowSale();
        return;
    }
    AudioManager::PlaySfx(fullBoardClip);
    const auto notice = hadPieces ? notiFullBoard : notiNoPieces;
    notice->SetActive(true);
    InvokeUnique("HideNotice", 3, [this] {
        notiFullBoard->SetActive(false);
        notiNoPieces->SetActive(false);
    });
}

void MergeBoard::OnClickShowLevelInfo() {
    if (const auto& piece = field->Selected()) MergeLevelInfoUI::Instance()->Show(GetMerge(), piece->Type(), piece->level);
}

// Pieces of the main chain have the edition's suffix here: "Main_3_farm".
bool MergeBoard::OnClickReward(const std::string& id) {
    const std::string& suffix = GetMerge().Rules().iconSuffix;
    const auto piece = MergeableReward::From({id.ends_with(suffix) ? id.substr(0, id.size() - suffix.size()) : id, 1});
    if (piece) MergeLevelInfoUI::Instance()->Show(GetMerge(), piece->type, piece->level);
    return bool(piece);
}

void MergeBoard::OnClickMilestoneInfo() {
    std::vector<std::vector<RewardAny>> milestones;
    std::vector<std::string> pictures;
    for (const MilestoneConfig& milestone : GetMerge().Milestones()) {
        pictures.push_back(GetMerge().Rules().pieces + "[Main_" + std::to_string(milestone.level) + "]");
        auto& rewards = milestones.emplace_back();
        for (const CountStruct& piece : milestone.rewards) rewards.push_back({piece.id, piece.count, false});
    }
    MilestoneInfoUI::Instance()->Show(GetEdition(), milestones, std::size_t(GetMerge().HighestMain()) - 1, false, pictures);
}

void MergeBoard::OnClickSale() { ShowSale(false); }

void MergeBoard::AutoShowSale() {
    if (hasSale && GetMerge().Sale().TakeAutoShow()) ShowSale(true);
}

void MergeBoard::ShowSale(bool opensByItself) {
    MergeEdition& merge = GetMerge();
    if (!merge.Sale().IsActive()) return;
    const auto price = [&merge] {
        return SaleUI::Price{merge.IsSaleForVideos(), merge.IsSaleForVideos() ? merge.AdsName() : "", merge.Data().adsWatch,
                             merge.IsSaleForVideos() ? merge.AdsNeeded() : 0};
    };
    SaleUI::Instance()->Show(merge, merge.Sale(), opensByItself, price, [&merge] {
        if (const auto given = merge.OnWatched(); !given.empty()) RewardUI::Show(merge, given);
    });
}

// --- Rewards of a move ---

Routine MergeBoard::ShowGains(MergeEdition::Gains won) {
    for (const auto& [level, rewards] : won.milestones) {
        LevelUpUI::Instance()->Show(GetMerge(), level);
        co_await Until([] { return !LevelUpUI::IsShowing(); });
        co_await RewardUI::Show(GetEdition(), rewards);
    }
    if (won.finalReward) co_await ShowVictory(*won.finalReward);
}

// After a victory, taking the last reward leaves the board.
Routine MergeBoard::ShowCollected(std::vector<RewardAny> taken) {
    co_await RewardUI::Show(GetEdition(), taken);
    if (!GetMerge().IsEmptied()) co_return;
    GetMerge().Data().claimAllReward = true;
    GetMerge().Changed();
    Leave();
}
