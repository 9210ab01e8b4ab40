// The icon of a merge game. During the run, the list of quests shows which pieces each quest brings, and they fly to this icon.
#pragma once

#include "minigames/kit/MinigameIcon.h"
#include "minigames/merge/MergeEdition.h"

class MergeIcon : public MinigameIcon {
public:
    void HandleMessage(const Message& message) override;

protected:
    void Begin() override;
    void Refresh() override;

private:
    const MergeEdition& GetMerge() const { return dynamic_cast<const MergeEdition&>(GetEdition()); }
    std::string PieceOf(const Merge::QuestMergeRate& rate) const;

    DESCRIBE(MergeIcon, MinigameIcon)
};
