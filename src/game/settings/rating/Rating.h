// What both popups that ask for a rating do. Each outcome is counted under its name and the occasion for asking.
#pragma once

#include "runtime/base/Standard.h"

class Rating {
public:
    // In the shop's window where the configuration wants that, else on the shop's page. With `patience`, the page also
    // opens when the window has not answered after so many seconds.
    static void Rate(const std::string& trigger, const std::string& tryCounter, std::optional<double> patience = {});
    static void Count(const std::string& prefix, const std::string& trigger);
};
