// One place in a building's queue, as its popup shows it: free, running (gems finish it), waiting (it can be cancelled)
// or ready to be collected. It is named after the item that it holds, and "Slot" while it is free.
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
    void ForceComplete();  // for nothing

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
