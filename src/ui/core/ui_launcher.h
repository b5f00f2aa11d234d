// What the start of the game lays out for all screens. The start itself is app/launcher.h.
#pragma once
#include "engine/text/font.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/core/ui_untils.h"

namespace game::UILauncher {

// ---- what can't be had is grey
inline constexpr Colour grayColor32 = UIUntils::kGrey, normalColor32 = {};
inline const std::string grayShader = "Hidden/Unlit/Transparent Colored hui 2", normalShader = "Sprites/Default";
inline const std::string cicleShader = "Unlit/Transparent Masked";  // for scripts

// ---- none before the start, and where the content is missing
inline Ref<Font> font;
inline Ref<Texture> rollTexture;
inline Ref<Texture> tex_DefaultHead;  // of all who have not chosen a picture
inline Ref<ImgNodeData> avaterNodedata;

}  // namespace game::UILauncher
