// A merge game's icon. While its run goes on, every quest's row tells which pieces it will bring, and they fly here.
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
