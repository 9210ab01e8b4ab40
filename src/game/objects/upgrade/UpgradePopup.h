// Base of the popups in which buildings, bridges and some resources are paid for, with a RequirementRow for each item. The player can
// pay the items in any order and at different times. `LevelUp` is called after the last one.
#pragma once

#include "game/objects/upgrade/RequirementRow.h"
#include "game/save/GameUtils.h"
#include "game/shell/popups/Popup.h"

template<class T>
class UpgradePopup : public BasePopup<T> {
public:
    const std::vector<Handle<RequirementRow>>& Elements() const { return elements; }
    virtual void LevelUp() = 0;
    void Initialize() override { elements = this->Object().template GetAllInChildren<RequirementRow>(true); }

protected:
    virtual std::vector<CountObject> Requirements() const = 0;
    virtual std::vector<int>& PaidRows() const = 0;  // indices of the rows that are paid; part of the save

    // `>=` because the catalogue may have required more items when the rows were paid.
    bool IsAllPaid() const { return !PaidRows().empty() && PaidRows().size() >= Requirements().size(); }

    static std::string TextIfAny(const std::string& key) {
        return GameUtils::ContainTranslateText(key) ? GameUtils::GetTranslateText(key) : "";
    }

    void ShowRows() {
        const std::vector<CountObject> requirements = Requirements();
        for (int row = 0; row < int(elements.size()); ++row) {
            RequirementRow& element = *elements[std::size_t(row)];
            if (row >= int(requirements.size())) element.Object().SetActive(false);
            else
                element.Init(requirements[std::size_t(row)], std::ranges::count(PaidRows(), row) > 0,
                             [this, row] { ActivateUpgrade(row); });
        }
    }

    std::vector<Handle<RequirementRow>> elements;

private:
    void ActivateUpgrade(int row) {
        PaidRows().push_back(row);
        if (IsAllPaid()) LevelUp();
    }
};
