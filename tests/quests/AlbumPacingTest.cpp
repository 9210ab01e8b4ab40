// The paper player collects the shipped album.
#include <gmock/gmock.h>

#include "game/core/JsonHelper.h"
#include "game/core/TextAssetHolder.h"
#include "game/events/album/CardCollectionConfig.h"
#include "runtime/base/Random.h"
#include "tests/quests/PaperPlayer.h"
