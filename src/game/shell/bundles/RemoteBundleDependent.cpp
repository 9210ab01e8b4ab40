/*
 * Asks for the download size of the bundle and decides in the callback. Size 0 removes the
 * component and runs the action; a positive or unknown size requests the download unless one is
 * already running, then shows either a notice or the connection warning.
 */
#include "game/shell/bundles/RemoteBundleDependent.h"

#include "game/save/GameUtils.h"
#include "game/shell/bundles/RemoteBundleController.h"
#include "game/shell/popups/InternetWarningPopup.h"
#include "game/shell/popups/Notify.h"
#include "runtime/base/Http.h"

REGISTER(RemoteBundleDependent)

void RemoteBundleDependent::CheckBundle(std::function<void()> onCheckBundleDownloaded) {
    Service<RemoteAssets>::Get().GetDownloadSize(
        bundleName, [self = Handle(this), then = std::move(onCheckBundleDownloaded)](std::optional<std::int64_t> size) {
            if (!self) return;
            // An empty size does not equal 0, so an unknown size takes the download path.
            if (size == 0) {
                Destroy(Handle<Component>(self));
                // The action is held by the closure, not by the component, so it can still run
                // after the removal.
                if (then) then();
                return;
            }
            if (const auto bundles = RemoteBundleController::Instance(); bundles && !bundles->IsBundleDownloading(self->bundleName))
                bundles->DownloadBundle(self->bundleName);
            if (Http::IsReachable()) Notify::Instance()->Show(GameUtils::GetTranslateText("Downloading Resources"), 3);
            else InternetWarningPopup::Instance()->Show(InternetWarningPopup::WarningType::DownloadResource);
        });
}
