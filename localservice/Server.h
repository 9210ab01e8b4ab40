// The HTTP server on 127.0.0.1. Passes requests to the services, and applies the faults that were ordered.
#pragma once

#include <functional>

#include "localservice/LocalService.h"

// Opens the port (0: any free one), reports its number, and answers until the process ends.
void Serve(LocalService& services, int port, const std::function<void(int port)>& onOpen);
