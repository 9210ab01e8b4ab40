/*
 * Parses the packaged text "FacebookSettings" and hands its app id, client token and SDK version
 * to VyrPartners; an exception on the way is logged and does not reach the caller.
 */
#include "game/online/partners/VyrFacebookInfo.h"

#include "backend/VyrPartners.h"
#include "game/catalog/PartnerSettings.h"
#include "game/core/TextAssetHolder.h"
#include "runtime/base/Log.h"

void VyrFacebookInfo::SetFacebookInfo() {
    try {
        const auto settings = FromJson<FacebookSettings>(TextAssetHolder::GetTextAssetContent("FacebookSettings"));
        VyrPartners::SetFacebookInfo({settings.appId, settings.clientToken}, settings.sdkVersion);
    } catch (const std::exception& error) {
        LogError(std::string("Get FacebookSdkInfo error: ") + error.what());
    }
}
