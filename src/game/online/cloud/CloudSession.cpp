/*
 * Ties a cloud request to the user and data revision it began with, and builds the document paths
 * for that user.
 */
#include "game/online/cloud/CloudSession.h"

#include "game/online/FirebaseServiceController.h"
#include "game/online/cloud/FirebaseBackupController.h"
#include "runtime/base/Http.h"
#include "services/Service.h"

CloudSession CloudSession::Current() {
    FirebaseServiceController& service = *FirebaseServiceController::Instance();
    return {service.UserId(), service.BackupController().CloudDataRevision()};
}

// Compares the revision too, so a request also becomes outdated when the same user is still signed
// in but the revision has changed.
bool CloudSession::IsCurrent() const {
    const CloudSession now = Current();
    return FirebaseServiceController::Instance()->User() && now.userId == userId && now.revision == revision;
}

Documents& CloudSession::Database() {
    Documents* documents = Service<Documents>::Find();
    return documents ? *documents : throw GameError("There is no database.");
}

// The id is encoded because it forms a single part of the path.
DocumentPath CloudSession::PathIn(const std::string& collection) const { return {collection, Http::Encode(userId)}; }

DocumentWrite CloudSession::Writing(const std::string& collection, const std::string& data) const {
    return {PathIn(collection), Json::Object{{"data", data}}};
}

DocumentPath CloudSession::BackupPath(const std::string& month, const std::string& category) const {
    return {"Backup", month, Http::Encode(userId), category};
}

// For example Backup, 2026-01, the encoded user id, main_game, Holder, data_3; the path without
// the last two parts is the ring's own document.
DocumentPath CloudSession::BackupPath(const std::string& month, const std::string& category, const std::string& slot) const {
    DocumentPath path = BackupPath(month, category);
    path.insert(path.end(), {"Holder", slot});
    return path;
}
