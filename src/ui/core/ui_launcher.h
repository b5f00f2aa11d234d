// What the start of the game prepares for all screens. The start itself is in app/launcher.h.
#pragma once
#include "engine/text/font.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/core/ui_untils.h"

namespace game::UILauncher {

// ---- what isn't available is grey
inline constexpr Colour grayColor32 = UIUntils::kGrey, normalColor32 = {};
inline const std::string grayShader = "Hidden/Unlit/Transparent Colored hui 2", normalShader = "Sprites/Default";
inline const std::string cicleShader = "Unlit/Transparent Masked";  // for scripts

// ---- null before the start, and if the content is missing
inline Ref<Font> font;
inline Ref<Texture> rollTexture;
inline Ref<Texture> tex_DefaultHead;  // picture of all players who haven't chosen one
inline Ref<ImgNodeData> avaterNodedata;

}  // namespace game::UILauncher
