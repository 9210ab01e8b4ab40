// A house, store, workshop or obstacle. It shows what its saved level looks like; level 0 is the site where it will be
// built. Each kind says what a tap opens; levels are paid in `UpgradeHouseUI`.
//
// Its template is built on `objects/Building`, its pictures are `Gameplay/<id>x<level>.png`.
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
    // States of its visual; "Working" is also the flag that leads there.
    static inline const std::string IDLE = "Idle", WORKING = "Working";

    const std::string& ID() const override { return id; }
    int Level() const;
    bool IsBuilt() const { return Level() >= 1; }
    bool IsMaxLevel() const;
    bool HasFunctionPanel() const { return hasFunctionPanel; }
    bool NeedPathExist() const { return needPathExist; }

    // Puts it on its cell, in place of whatever grows there.
    void Init(Vector2Int cell) override;
    void OnClick() override;
    virtual void OpenFunctionPanel() = 0;

    // --- Levels ---
    bool CanUpgrade(UpgradeReject& reject) const;
    bool CanUpgrade() const;
    struct UpgradeInfo {
        bool isMaxLevel = false;
        int unlockLevel = 0;  // 0 once the player has reached it
    };
    UpgradeInfo GetUpgradeInfo() const;
    // The next level is paid: records, shows and announces it.
    void RaiseLevel();

    // --- Looks ---
    void ActivateSkin(int level);
    Handle<Animator> CurrentVisual() const { return avatarHolder->GetInChildren<Animator>(); }
    Vector3 GetUpperSpriteBound() const;  // bubbles stand there
    ArrowSpot GetArrowSpot() const override;
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return avatarHolder->Position(); }

    void SubscribeObstacle() override;
    void UnsubscribeObstacle() override;
    void OnTouchStart() override;
    void OnStartBuilding() override;

protected:
    // Shows the level just gained. Kinds add what it changes for them.
    virtual void LevelUp();
    // Opens the upgrade popup, or says why not. True when it opened.
    bool OfferUpgrade();
    virtual void OnNotOpenFunctionPanel(UpgradeReject reject);
    // The camera comes close, for a panel that belongs to it.
    void Focus() const;
    virtual std::vector<Vector2Int> BlockedCells() const;

    void UpdatePosition() override;
    void CreateGridObject() override;

    std::string id;
    bool hasFunctionPanel = true;
    Handle<SceneObject> arrowFindHolder;       // where the find arrow points, if not at its top
    Handle<SceneObject> focusPosHolder;        // where `Focus` looks, if not at its middle
    bool needPathExist = false;                // opens only when the lead character gets beside it,
    std::vector<std::string> specialQuestIds;  // and then only during one of these quests
    Sound clickClip;
    Template fxUpgrade;
    std::string appearClip;  // a state of its visual that shows a new level, while popups wait
    DESCRIBE(BuildingObject, MoveableObject, id, hasFunctionPanel, arrowFindHolder, focusPosHolder, needPathExist, specialQuestIds,
             clickClip, fxUpgrade, appearClip)

private:
    bool LetLeadCome() const;
    bool IsSiteOfMap() const;
    void PlayAppear();
};
