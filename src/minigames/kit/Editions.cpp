#include "minigames/kit/Editions.h"

#include "game/core/Managers.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/cloud/FirebaseBackupController.h"
#include "game/store/PurchaseHandler.h"

static const ManagerRegistration<Editions> registration("Editions");
static const PurchaseHandler packsOfEditions("", [](const std::string& packName) {
    for (const auto& edition : Editions::All())
        if (packName.starts_with(edition->Row().packPrefix)) edition->OnPackPaid(packName);
});

static auto& Makers() {
    static std::vector<std::function<void(std::vector<std::unique_ptr<Edition>>&)>> makers;
    return makers;
}

void EditionRegistration::Add(std::function<void(std::vector<std::unique_ptr<Edition>>&)> maker) { Makers().push_back(std::move(maker)); }

void Editions::Initialize() {
    for (const auto& maker : Makers()) maker(editions);
    std::ranges::sort(editions, {}, [](const auto& edition) { return edition->Row().eventName; });
    for (const auto& edition : editions) {
        SaveCompanion::Join(edition.get());
        edition->LoadCatalogues("");
        FirebaseServiceController::Instance()->BackupController().SetRestoreHandler(edition->MakeBackupHandler());
    }
}

const std::vector<std::unique_ptr<Edition>>& Editions::All() {
    static const std::vector<std::unique_ptr<Edition>> none;
    const auto manager = GetManager<Editions>();
    return manager ? manager->editions : none;
}

Edition& Editions::Get(std::string_view eventName) {
    for (const auto& edition : All())
        if (edition->Row().eventName == eventName) return *edition;
    throw WrongValueError("there is no minigame " + std::string(eventName));
}
