#include "game/catalog/island/ConfigWrapperDecoration.h"

#include "game/core/RemoteSettings.h"

void ConfigWrapperDecoration::LoadConfig() {
    decorations.Add(RemoteSettings::GetConfigArray<DecorationData>("ConfigDecorations"), &DecorationData::id);
}
