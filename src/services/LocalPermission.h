// Stores the notification permission in a small file, which the operator of the local service can also write.
#pragma once

#include "services/Permission.h"

class LocalPermission : public Permission {
public:
    explicit LocalPermission(std::filesystem::path file) : file(std::move(file)) {}

    int SdkLevel() const override;
    bool IsGranted() const override;
    void Request(const Dialog& dialog) override;

private:
    std::filesystem::path file;
};
