// An offer's icon in the HUD, on a kit/HudIcon. It checks its offer every second, even while it is hidden, so that it appears and
// disappears at the right time, also after a jump of the game's clock.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/shell/kit/HudIcon.h"

class OfferIcon : public Component, public IMessageHandle {
public:
    void OnCreated() override;

protected:
    // Called once, when the scene is loaded.
    virtual void Begin() = 0;
    // Updates the offer and the icon; called every second.
    virtual void Refresh() = 0;
    void Listen(std::initializer_list<QenMessageType> types);
    HudIcon& Icon() const { return *Get<HudIcon>(); }

private:
    static Routine KeepWatch(Handle<OfferIcon> icon);

    DESCRIBE(OfferIcon, Component)
};
