// A decoration on the island. It can be mirrored while it is moved. Some decorations give an item from time to
// time, a limited number of times. Only a decoration with nothing left to give can be put back into the storage.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/island/BuildingData.h"
#include "game/farm/FarmObject.h"
#include "game/farm/ItemBubble.h"
#include "game/save/island/PlacedStates.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Text.h"

class Decoration : public FarmObject {
public:
    void Init(Vector2Int cell) override;
    std::int64_t GetCoolDownBySecond() const;
    static std::string FormatCooldown(std::int64_t seconds);  // "1h00m", "1m01s", "59s"

    void OnClick() override;
    void OnClickHarvest();
    void OnClickPutAway();
    void Flip();

    void OnStartBuilding() override;
    void OnStartMoving() override;
    void OnStopMoving() override;
    void HandleMessage(const Message& message) override;
    void OnCreated() override;

protected:
    Handle<ItemBubble> panelHarvest;

private:
    void CreateGridObject() override;
    void UpdatePosition() override;
    void SetFlipped(bool flipped);
    int ChargesLeft() const { return data->maxCharge - state->rewardCollected; }
    bool GivesReward() const { return data->reward.count > 0 && ChargesLeft() > 0; }
    void ShowCharges();
    void WriteCharges();
    Routine CountDownCollectEnergy();

    Handle<SpriteRenderer> picture;
    Handle<SceneObject> top;  // top of the picture; the panels are attached here
    Handle<SceneObject> panelCountDown, panelName, panelPutAway;
    Handle<Text> textCountDown, textCharge, textName;
    Sound collectClip;

    Found<DecorationData> data;
    Record<DecorationState> state;
    bool isFlip = false;
    Vector2Int originSize;
    RoutineHandle cooldown;
    DESCRIBE(Decoration, FarmObject, picture, top, panelHarvest, panelCountDown, panelName, panelPutAway, textCountDown, textCharge,
             textName, collectClip, OnClickHarvest, OnClickPutAway)
};
