/*
 * Shows the chain of levels of one kind of piece, with the texts and rewards of the chosen level.
 * Show and OnClickElement store the choice and let Fill redraw everything from the edition, so
 * Show has to run first to set it.
 */
#include "minigames/merge/MergeLevelInfoUI.h"

#include "game/rewards/RewardElement.h"
#include "game/save/GameUtils.h"

REGISTER(MergeLevelInfoUI)
REGISTER(MergeLevelInfoElement)

using namespace Merge;

static constexpr int levelsInARow = 6;
static constexpr float highWithTwoRows = 400, rowHeight = 110;

void MergeLevelInfoUI::Show(const MergeEdition& ofEdition, EntityEnum type, int level) {
    edition = &ofEdition;
    entityType = type;
    entityLevel = level;
    Fill();
    Open();
}

void MergeLevelInfoUI::OnClickElement(int level) {
    const EntityConfig* config = edition->Pieces().GetEntityConfig(entityType, level);
    // A level that is not reached yet, has no catalogue entry or has no rewards cannot be chosen,
    // and the present choice stays.
    if (edition->Data().HighestLevel(entityType) < level || !config || config->rewards.empty()) return;
    entityLevel = level;
    Fill();
}

void MergeLevelInfoUI::Fill() {
    // Only the Main chain has texts for each edition: "name_Main_3_merge_farm", but "name_Gem_3"
    // for any edition.
    const std::string type(NameOfValue(entityType)), suffix = entityType == EntityEnum::Main ? edition->Rules().suffix : "";
    const int last = edition->Pieces().LastLevel(entityType), highest = edition->Data().HighestLevel(entityType);
    while (int(elements->Children().size()) < last) Instantiate(elementTemplate, elements.Peek());
    // Elements are added but not destroyed, so a chain of 4 shown after one of 9 hides the last 5.
    for (int level = 1; level <= int(elements->Children().size()); ++level) {
        SceneObject& element = elements->Child(std::size_t(level) - 1);
        element.SetActive(level <= last);
        if (level <= last)
            element.Get<MergeLevelInfoElement>()->Show(edition->Rules().pieces + "[" + type + "_" + std::to_string(level) + "]", level,
                                                       level == entityLevel, level <= highest, level == last);
    }
    // Up to 6 levels fit in one row with a height of 290, and a seventh raises it to 400.
    popup->SetSize({popup->Size().x, last > levelsInARow ? highWithTwoRows : highWithTwoRows - rowHeight});
    textTitle->SetText(GameUtils::GetTranslateText("name_" + type + "_" + std::to_string(entityLevel) + suffix));
    textDes->SetText(GameUtils::GetTranslateText("des_source_" + type + suffix));
    const EntityConfig* config = edition->Pieces().GetEntityConfig(entityType, entityLevel);
    rewardPanel->SetActive(config && !config->rewards.empty());
    if (config) RewardElement::Fill(*rewards, rewardTemplate, {config->rewards.begin(), config->rewards.end()});
}

void MergeLevelInfoElement::Show(const std::string& picture, int ofLevel, bool isSelected, bool isUnlocked, bool isLast) {
    level = ofLevel;
    icon->SetSprite(picture);
    icon->Object().SetActive(isUnlocked);
    lockImage->SetActive(!isUnlocked);
    selection->SetActive(isSelected);
    arrow->SetActive(!isLast);
}
