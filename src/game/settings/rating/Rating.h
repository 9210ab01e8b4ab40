// Code shared by both rating popups. Every outcome is counted by its name and by what triggered the question.
#pragma once

#include "runtime/base/Standard.h"

class Rating {
public:
    // Opens the store's review window if the configuration allows it, otherwise the store's page. With `reviewTimeout`,
    // the page also opens if the window has not answered after this many seconds.
    static void Rate(const std::string& trigger, const std::string& tryCounter, std::optional<double> reviewTimeout = {});
    static void Count(const std::string& prefix, const std::string& trigger);
};
