// All offers of tickets, as a tab of the build menu: the template "ads/TabTicketAds".
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/scene/Template.h"

class TicketAdsElement;

class TabTicketAds : public Component {
public:
    // The tab is closing: tickets that still fly towards it vanish.
    void OnClose();

    void OnCreated() override;
    void OnEnabled() override;

private:
    Template ticketUITemplate;
    Handle<SceneObject> elementHolder;
    Handle<SceneObject> iconTab;  // where bought tickets fly
    std::vector<Handle<TicketAdsElement>> elements;
    Handle<TicketAdsElement> adsElement;  // the one that costs a video
    DESCRIBE(TabTicketAds, Component, ticketUITemplate, elementHolder, iconTab, OnClose)
};
