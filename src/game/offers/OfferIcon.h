// An offer's icon in the HUD, on a kit/HudIcon. It keeps watch over its offer while it is hidden, too, and goes by the
// game's clock, which may jump.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/shell/kit/HudIcon.h"

class OfferIcon : public Component, public IMessageHandle {
public:
    void OnCreated() override;

protected:
    // Once, when the scene stands.
    virtual void Begin() = 0;
    // Brings offer and icon up to date; called every second.
    virtual void Refresh() = 0;
    void Listen(std::initializer_list<QenMessageType> types);
    HudIcon& Icon() const { return *Get<HudIcon>(); }

private:
    static Routine KeepWatch(Handle<OfferIcon> icon);

    DESCRIBE(OfferIcon, Component)
};
