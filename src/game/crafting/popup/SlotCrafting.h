// One slot of a building's queue in its popup: free, running (gems finish it), waiting (it can be cancelled) or
// ready to be collected. The object is named after the item in the slot, or "Slot" while it is free.
#pragma once

#include "game/crafting/Crafts.h"
#include "game/objects/Countdown.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Slider.h"

class SlotCrafting : public Component {
public:
    void Init(QueuedCraft shown);
    void Hide();
    const QueuedCraft& Craft() const { return craft; }
    bool IsComplete() const { return readyIcon->IsActiveSelf(); }
    void SetHighlightActive(bool on) { highlight->SetActive(on); }

    virtual void Harvest();
    void OnClickCancel();
    void OnClickComplete();
    void ForceComplete();  // free of charge

protected:
    virtual bool IsRunning() const { return Object().ChildIndex() == 0; }
    virtual std::string IconId() const { return craft->id; }
    virtual void AnnounceCancelled(const CraftState& cancelled) const;

    QueuedCraft craft;
    Sound harvestClip;

private:
    Routine CountDown();
    void ShowState();

    Handle<Image> icon;
    Handle<SceneObject> free, waiting, readyIcon, highlight;
    Handle<Countdown> running;
    Handle<Slider> progress;
    Sound finishGemClip;
    DESCRIBE(SlotCrafting, Component, icon, free, waiting, readyIcon, highlight, running, progress, harvestClip, finishGemClip, Harvest,
             OnClickCancel, OnClickComplete)
};
