#include "runtime/app/Desktop.h"

#include <SDL.h>

#include "runtime/base/Log.h"
#include "runtime/base/Run.h"
#include "runtime/base/Text.h"
#include "runtime/drawing/Renderer.h"

namespace {
PerRun<std::vector<std::string>> openedPages;
PerRun<std::string> copied;

bool IsPageOrMail(const std::string& address) {
    const std::string small = ToLower(address);
    const bool isKnownKind = small.starts_with("http://") || small.starts_with("https://") || small.starts_with("mailto:");
    return isKnownKind && std::ranges::none_of(address, [](unsigned char letter) { return letter < ' '; });
}
}

bool Desktop::OpenPage(const std::string& address) {
    if (!IsPageOrMail(address)) {
        LogWarning("[Desktop] address not opened: only http, https and mailto are allowed");
        return false;
    }
    LogInfo("[Desktop] opens " + address.substr(0, address.find('?')));  // the rest may identify the player
    openedPages->push_back(address);
    if (Renderer::HasWindow() && SDL_OpenURL(address.c_str()) != 0) LogError(std::string("[Desktop] ") + SDL_GetError());
    return true;
}

const std::vector<std::string>& Desktop::OpenedPages() { return *openedPages; }

void Desktop::Copy(const std::string& text) {
    *copied = text;
    if (Renderer::HasWindow() && SDL_SetClipboardText(text.c_str()) != 0) LogError(std::string("[Desktop] ") + SDL_GetError());
}

const std::string& Desktop::Copied() { return *copied; }
