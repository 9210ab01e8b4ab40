#include "game/crafting/buildings/HarvestToolPanel.h"

#include "game/shell/sounds/AudioManager.h"
#include "game/story/ArrowFind.h"

REGISTER(HarvestToolPanel)

void HarvestToolPanel::Show(const std::vector<QueuedCraft>& queue) {
    while (harvestTools.size() < queue.size()) harvestTools.push_back(Instantiate(bubble, row.Peek())->Get<HarvestTool>());
    for (std::size_t i = 0; i < harvestTools.size(); ++i)
        if (i < queue.size()) harvestTools[i]->Init(queue[i]);
        else harvestTools[i]->Hide();
    Object().SetActive(std::ranges::any_of(harvestTools, [](const auto& each) { return each->Object().IsActiveSelf(); }));
}

void HarvestToolPanel::OnClickHarvest() {
    std::vector<QueuedCraft> collected;
    for (const auto& each : std::vector(harvestTools))
        if (const QueuedCraft craft = each->OnClickHarvest()) collected.push_back(craft);
    if (!collected.empty()) AudioManager::PlaySfx(harvestClip);
    ArrowFind::HideAll();
    // The messages assign new crafts to the bubbles, so they are sent last.
    for (const QueuedCraft& craft : collected) Crafts::AnnounceCollected(craft);
}
