// The board of brick-break: the wall, the shelf of eggs, the rocket with its bar, the hammers and the sale. It shows what the edition
// has already computed, one tap at a time.
#pragma once

#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/kit/ProgressBar.h"
#include "minigames/brickbreak/BrickEdition.h"
#include "minigames/brickbreak/BrickEntity.h"
#include "minigames/brickbreak/EggCollection.h"
#include "minigames/kit/MinigameBoard.h"

class BrickBoard : public MinigameBoard {
public:
    BrickEdition& GetBrick() const { return dynamic_cast<BrickEdition&>(GetEdition()); }

    // --- Taps ---
    void OnClickBrick(BrickEntity& brick);
    void OnClickBuyHammer();
    void OnClickMilestoneInfo();
    void OnClickGiftInfo();
    void OnClickSale();
    void AutoShowSale() override;
    // Hits a brick in a lesson. The index is x * size + y, as in the object's name "Brick_<index>".
    void BreakBrick(int index);

    bool IsAtRest() const override { return !IsShowing() && !eggCollection->IsHarvesting(); }
    bool IsReady() const override { return isBuilt; }
    bool IsBeyondLessons() const override { return GetBrick().Record().currentLevel > 1; }
    void Rebuild() override;
    void OnEndShown() override;

    void OnCreated() override;
    void OnFirstFrame() override;

protected:
    void OnSecond() override { UpdateView(); }

private:
    void BuildWall();
    void ClearWall();
    void AddEgg(const BrickBreak::EggInfo& egg, int rotation, Vector2 place);
    void AddBrick(const BrickBreak::BrickInfo& brick, Vector2 place);
    void UpdateView();
    Handle<BrickEntity> BrickAt(Vector2Int cell) const;
    void Strike(Vector2Int cell, bool isLesson);
    Routine ShowMoves(BrickEdition::Move first);
    Routine ShowMove(BrickEdition::Move move);
    Routine ShowLaunch(std::vector<BrickEdition::Hit> hits, int fullBar);
    void ShowHit(const BrickEdition::Hit& hit);
    Routine FinishLevel(BrickEdition::Move move);

    Template brickTemplate, eggTemplate, rocketTemplate;
    Handle<SceneObject> wall, rocket, fxStackRocket, btnHammer, objPlus, iconSale;
    Handle<SceneObject> spawnEffect;  // played when a new wall appears
    Handle<EggCollection> eggCollection;
    Handle<ProgressBar> rocketProgress, levelProgress;
    Handle<PopupGiftInfo> popupGiftInfo;
    Handle<Text> hammerText;
    Handle<Puppet> npcAnim, rocketAnim;
    Sound hitClip, brokenClip, moveClip;

    std::vector<Handle<BrickEntity>> bricks;
    std::map<std::string, Handle<SceneObject>> eggs;  // by id
    bool isBuilt = false;
    Vector2Int struck;               // cell that is being hit
    std::optional<Vector2Int> next;  // cell tapped meanwhile
    int toolsNotShownYet = 0;        // won, but not shown yet
    DESCRIBE(BrickBoard, MinigameBoard, brickTemplate, eggTemplate, rocketTemplate, wall, rocket, fxStackRocket, btnHammer, objPlus,
             iconSale, spawnEffect, eggCollection, rocketProgress, levelProgress, popupGiftInfo, hammerText, npcAnim, rocketAnim, hitClip,
             brokenClip, moveClip, OnClickBuyHammer, OnClickMilestoneInfo, OnClickGiftInfo, OnClickSale, BreakBrick)
};
