// Tab of the build menu with all ticket offers. Used by the template "ads/TabTicketAds".
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/scene/Template.h"

class TicketAdsElement;

class TabTicketAds : public Component {
public:
    // Called when the tab closes. Removes the ticket icons that are still flying to it.
    void OnClose();

    void OnCreated() override;
    void OnEnabled() override;

private:
    Template ticketUITemplate;
    Handle<SceneObject> elementHolder;
    Handle<SceneObject> iconTab;  // target of the flying ticket icons
    std::vector<Handle<TicketAdsElement>> elements;
    Handle<TicketAdsElement> adsElement;  // the offer that costs a video
    DESCRIBE(TabTicketAds, Component, ticketUITemplate, elementHolder, iconTab, OnClose)
};
