// Serves all requests for ads. The backend chooses between in-house ads and the mediation; if the chosen source has
// no ad, the other one is used. Every request ends exactly once, closed or failed.
#pragma once

#include "game/ads/requests/AdOuthousePresenter.h"
#include "game/ads/requests/IAdInhousePresenter.h"
#include "runtime/scene/Component.h"

class AdsCoordinator : public Component {
public:
    // `inhouse` may be empty.
    void Bind(Handle<IAdInhousePresenter> inhouse, std::shared_ptr<AdOuthousePresenter> outhouse);
    Handle<IAdInhousePresenter> GetInhousePresenter() const { return inhousePresenter; }
    const std::shared_ptr<AdOuthousePresenter>& GetOuthousePresenter() const { return outhousePresenter; }

    void OnEnabled() override;

private:
    struct Request;
    using Shared = std::shared_ptr<Request>;

    void HandleVideoAdRequested(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail);
    void HandleInterstitialRequested(AdAction onShowCompleted, AdAction onAdClosed, AdAction onShowFail);
    void AskForSource(const Shared& request);
    void Serve(const Shared& request, AdSourceType first);
    bool ShowInHouse(const Shared& request);
    bool ShowOutHouse(const Shared& request);

    Handle<IAdInhousePresenter> inhousePresenter;
    std::shared_ptr<AdOuthousePresenter> outhousePresenter;
    DESCRIBE(AdsCoordinator, Component)
};
