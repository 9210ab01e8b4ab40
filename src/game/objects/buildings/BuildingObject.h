// Base of houses, stores, workshops and obstacles. Shows the sprite of its saved level; level 0 is the building site. Subclasses
// define what a tap opens. Levels are paid for in `UpgradeHouseUI`.
//
// Its template is built on `objects/Building`; its sprites are `Gameplay/<id>x<level>.png`.
#pragma once

#include "game/island/ITouchableGridObject.h"
#include "game/objects/moving/MoveableObject.h"
#include "runtime/animation/Animator.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

// Why the next level cannot be built now.
enum class UpgradeReject { None = -1, MaxLevelAtHome = 0, PlayerLevel = 1, Quest = 2, MaxLevelAbroad = 3 };

class BuildingObject : public MoveableObject, public ITouchableGridObject {
public:
    // States of its Animator.
    static inline const std::string IDLE = "Idle", WORKING = "Working";

    const std::string& ID() const override { return id; }
    int Level() const;
    bool IsBuilt() const { return Level() >= 1; }
    bool IsMaxLevel() const;
    bool HasFunctionPanel() const { return hasFunctionPanel; }
    bool NeedPathExist() const { return needPathExist; }

    // Places the building on a cell and removes the resources in its area.
    void Init(Vector2Int cell) override;
    void OnClick() override;
    virtual void OpenFunctionPanel() = 0;

    // --- Levels ---
    bool CanUpgrade(UpgradeReject& reject) const;
    bool CanUpgrade() const;
    struct UpgradeInfo {
        bool isMaxLevel = false;
        int unlockLevel = 0;  // required for the next level; 0 once the player has reached it
    };
    UpgradeInfo GetUpgradeInfo() const;
    // Called when the next level is paid: saves it and shows it. Half a second later, sends OnBuildHouse.
    void RaiseLevel();

    // --- Appearance ---
    void ActivateSkin(int level);
    Handle<Animator> CurrentVisual() const { return avatarHolder->GetInChildren<Animator>(); }
    Vector3 GetUpperSpriteBound() const;  // position of bubbles
    ArrowSpot GetArrowSpot() const override;
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return avatarHolder->Position(); }

    void SubscribeObstacle() override;
    void UnsubscribeObstacle() override;
    void OnTouchStart() override;
    void OnStartBuilding() override;

protected:
    // Shows the new level. Subclasses add its effects.
    virtual void LevelUp();
    // Opens the upgrade popup and returns true, or shows why the building cannot be upgraded.
    bool OfferUpgrade();
    virtual void OnNotOpenFunctionPanel(UpgradeReject reject);
    // Moves the camera close to the building. Called by subclasses when their panel opens.
    void Focus() const;
    virtual std::vector<Vector2Int> BlockedCells() const;

    void UpdatePosition() override;
    void CreateGridObject() override;

    std::string id;
    bool hasFunctionPanel = true;
    Handle<SceneObject> arrowFindHolder;       // where the find arrow points; its top if empty
    Handle<SceneObject> focusPosHolder;        // where `Focus` looks; its middle if empty
    bool needPathExist = false;                // a tap opens it only if the lead character can reach it
    std::vector<std::string> specialQuestIds;  // with `needPathExist`: one of these quests must also be active, if there are any
    Sound clickClip;
    Template fxUpgrade;
    std::string appearClip;  // Animator state that shows a new level; popups wait until it ends
    DESCRIBE(BuildingObject, MoveableObject, id, hasFunctionPanel, arrowFindHolder, focusPosHolder, needPathExist, specialQuestIds,
             clickClip, fxUpgrade, appearClip)

private:
    bool SendLeadCharacter() const;
    bool IsMapBuildingSite() const;
    void PlayAppear();
};
