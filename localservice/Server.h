// The door on 127.0.0.1: hands requests to the services and plays out the ordered mishaps.
#pragma once

#include <functional>

#include "localservice/LocalService.h"

// Opens the port (0 = any free one), reports which one it is, and answers until the process ends.
void Serve(LocalService& services, int port, const std::function<void(int port)>& onOpen);
