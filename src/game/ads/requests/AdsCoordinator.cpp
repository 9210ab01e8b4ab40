/*
 * Takes each ad request from its event to a source. The handlers wrap the callbacks in a shared
 * Request, AskForSource finds out which kind of source goes first, and Serve tries that one and
 * then the other. The callbacks given to the sources hold the Request, so it lives until the last
 * of them is released. Closing and failing both go through the Request, which lets only the first
 * of them reach the caller.
 */
#include "game/ads/requests/AdsCoordinator.h"

#include "game/ads/requests/AdsEvents.h"
#include "game/ads/requests/VyrAdManagerTracking.h"

REGISTER(AdsCoordinator)

struct AdsCoordinator::Request {
    // The handlers fill these fields by position through make_shared, so the order of the first
    // five must match the arguments there.
    bool isVideo;
    VyrAdsType kind;
    AdAction onSuccess, onClosed, onFailed;
    bool hasEnded = false;
    // True while the mediation is asked. Its failure then does not end the request, because the other source may have an ad.
    bool isAsking = false;
    // Remembers a failure reported while isAsking was true. ShowOutHouse clears it if the
    // mediation did not take the request, and otherwise Serve turns it into the final failure.
    bool wasRefused = false;

    void Close() { End(onClosed); }
    void Fail() {
        if (isAsking) wasRefused = true;
        else End(onFailed);
    }
    void End(const AdAction& how) {
        // The flag is set before the callback runs, so a callback that throws or leads back here
        // cannot end the request again. onSuccess does not pass through here: a reward followed by
        // closing calls both onSuccess and onClosed, and a failure after that is ignored.
        if (!std::exchange(hasEnded, true)) CallIfGiven(how);
    }
};

void AdsCoordinator::Bind(Handle<IAdInhousePresenter> inhouse, std::shared_ptr<AdOuthousePresenter> outhouse) {
    inhousePresenter = inhouse;
    outhousePresenter = std::move(outhouse);
}

void AdsCoordinator::OnEnabled() {
    AdsEvents::OnVideoAdRequested->SubscribeWhileEnabled(this, &AdsCoordinator::HandleVideoAdRequested);
    AdsEvents::OnInterstitialRequested->SubscribeWhileEnabled(this, &AdsCoordinator::HandleInterstitialRequested);
}

void AdsCoordinator::HandleVideoAdRequested(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) {
    AskForSource(std::make_shared<Request>(true, VideoKind(), onUserEarnedReward, onAdClosed, onShowFail));
}

void AdsCoordinator::HandleInterstitialRequested(AdAction onShowCompleted, AdAction onAdClosed, AdAction onShowFail) {
    AskForSource(std::make_shared<Request>(false, InterstitialKind(), onShowCompleted, onAdClosed, onShowFail));
}

void AdsCoordinator::AskForSource(const Shared& request) {
    using Issues = VyrAdManagerTracking;
    // The answer may come after this component is gone. The handle is therefore checked when it
    // arrives, and the request then fails instead of staying open.
    const auto serve = [self = Handle(this), request](AdSourceType first) {
        if (self) self->Serve(request, first);
        else request->Fail();
    };
    try {
        // Without a client there is no backend to ask, so the mediation goes first.
        if (VyrClient::GetInstance()) VyrAds::GetAdSource(request->kind, serve);
        else serve(AdSourceType::OutHouse);
    } catch (const std::exception& error) {
        if (request->isVideo) Issues::Report(Issues::AdsEvtRewardVideoEx, "[AdsEvents] RaiseVideoAdRequested: ", error);
        else Issues::Report(Issues::AdsEvtInterstitialEx, "[AdsEvents] RaiseInterstitialRequested: ", error);
        request->Fail();
    }
}

void AdsCoordinator::Serve(const Shared& request, AdSourceType first) {
    using Issues = VyrAdManagerTracking;
    const auto show = [&] {
        if (first == AdSourceType::InHouse) return ShowInHouse(request) || ShowOutHouse(request);
        if (ShowOutHouse(request)) return true;
        if (!request->isVideo) LogWarning("No Ads OutHouse");
        if (ShowInHouse(request)) return true;
        if (!request->isVideo) LogWarning("No Ads Inhouse");
        return false;
    };
    // An exception from either source is reported and counts as not taken, so the request still
    // ends below.
    const bool isTaken = request->isVideo
                             ? Issues::Try(Issues::CoordRewardVideoEx, "[AdsCoordinator] HandleVideoAdRequested: ", show)
                             : Issues::Try(Issues::CoordInterstitialEx, "[AdsCoordinator] HandleInterstitialRequested: ", show);
    // If an exception left ShowOutHouse early, the flag would still be set, and Fail would only
    // note the refusal without ending the request.
    request->isAsking = false;
    if (!isTaken || request->wasRefused) request->Fail();
}

// If no ad is loaded, requests one for the next time.
bool AdsCoordinator::ShowInHouse(const Shared& request) {
    if (!inhousePresenter) return false;
    const AdAction close = [request] { request->Close(); };
    // The failure callback is left empty on purpose: a false result is enough to let Serve try the
    // other source, whereas calling Fail here would end the request at once.
    const bool isShown = inhousePresenter->HasInStock(request->kind) &&
                         (request->isVideo ? inhousePresenter->ShowVideoAds(request->kind, request->onSuccess, close, {})
                                           : inhousePresenter->ShowInterstitial(request->kind, close, {}));
    if (!isShown) inhousePresenter->LoadAds(request->kind);
    else if (!request->isVideo) CallIfGiven(request->onSuccess);
    return isShown;
}

bool AdsCoordinator::ShowOutHouse(const Shared& request) {
    if (!outhousePresenter) return false;
    const AdOuthousePresenter& source = *outhousePresenter;
    const AdAction close = [request] { request->Close(); }, fail = [request] { request->Fail(); };
    request->isAsking = true;
    const bool isTaken = request->isVideo ? source.IsVideoRewardAdsReady() && source.ShowVideoAds(request->onSuccess, close, fail)
                                          : source.IsInterstitialAdsReady() && source.ShowInterstitial(request->onSuccess, close, fail);
    request->isAsking = false;
    // Forgets the refusal, so that in-house ads can still serve the request. If the mediation took
    // it but also reported a failure during the call, the flag stays and Serve ends the request as
    // failed.
    if (!isTaken) request->wasRefused = false;
    return isTaken;
}
