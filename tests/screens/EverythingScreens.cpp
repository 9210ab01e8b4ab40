#include "tests/screens/ScreenTest.h"
#include "tests/support/WithEverything.h"

SCREENS_WITH(WithEverything<ScreenTest>, Everything) {
    StartWithEverything();
    Picture<"UIPlay">();
}
