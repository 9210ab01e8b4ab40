// The bubble beside an item of the inventory: its description, where to find it, and its exchange for experience
// (one per tap, or one after the other while the button is held). For a pick box, it has a button that opens it.
#pragma once

#include "runtime/scene/Singleton.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class EleInventoryUI;

class InfoInventory : public Component, public Singleton<InfoInventory> {
public:
    void Init(EleInventoryUI& element);
    void Close();
    void Find();
    void OnClickUse();

    void OnTouchExchange();
    void OnReleaseExchange();
    void OnExitExchange();

    void OnFrame() override;

private:
    void PlaceBeside(const SceneObject& cell);
    void ShowExchange();
    void ShowStock();
    bool CanExchange() const;
    Routine ExchangeWhileHeld();
    void ExchangeOne();
    void ChooseFromBox();

    Handle<Text> nameText, description, textLock, textQuantity, textExp;
    Handle<Image> buttonExchangeExp;
    Handle<SceneObject> buttonFind, btnUse, exchangePanel, tail;
    Handle<SceneObject> popupInventory;  // hidden while a pick box is open
    Sound clickClip;

    std::string id;
    Handle<EleInventoryUI> currentElement;
    int exp = 0;  // for one item
    bool isExchangeable = false;
    RoutineHandle delayExchangeRoutine;
    bool isStreaming = false;  // true once a held button has started to exchange
    DESCRIBE(InfoInventory, Component, nameText, description, textLock, textQuantity, textExp, buttonExchangeExp, buttonFind, btnUse,
             exchangePanel, tail, popupInventory, clickClip, Find, OnClickUse, OnTouchExchange, OnReleaseExchange, OnExitExchange)
};
