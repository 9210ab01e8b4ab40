// A bubble over a building: counts down the running craft, or shows one that is ready to be collected.
#pragma once

#include "game/crafting/Crafts.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class HarvestTool : public Component {
public:
    void Init(QueuedCraft shown);
    void Hide() { Init({}); }
    const QueuedCraft& Craft() const { return craft; }
    std::int64_t GetTimeRemain() const { return craft ? Crafts::TimeLeft(*craft) : 0; }
    void UpdateStatus();
    // Collects the craft if it is ready, and returns it; otherwise returns null. The caller must pass it to Crafts::AnnounceCollected in
    // the same call, so that one save contains the item and everything that counts it.
    QueuedCraft OnClickHarvest();

protected:
    virtual bool IsRunning() const { return Object().ChildIndex() == 0; }
    virtual std::string ReadyIconId() const { return craft->id; }
    virtual bool Collect(const QueuedCraft& ready);

    QueuedCraft craft;

private:
    Handle<Image> iconActive, iconComplete;
    Handle<SceneObject> panelActive, panelComplete;
    Handle<Text> textTime;
    DESCRIBE(HarvestTool, Component, iconActive, iconComplete, panelActive, panelComplete, textTime)
};
