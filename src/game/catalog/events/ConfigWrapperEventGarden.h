// The garden events.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/events/EventGarden.h"

class ConfigWrapperEventGarden : public ConfigWrapper<ConfigWrapperEventGarden> {
public:
    void LoadConfig() override;

    static Found<EventGarden> GetEventConfig(int id) { return Instance().eventGardens.Find(id); }
    static const std::vector<Found<EventGarden>>& GetAllEvent() { return Instance().eventGardens.All(); }

private:
    Records<EventGarden, int> eventGardens;
};
