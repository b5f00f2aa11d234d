// The size of the screen in units of the interface, and switches for how the map and its figures are drawn.
#pragma once

namespace game {

struct CTGlobal {
  static constexpr int scrWidth = 1600, scrHeight = 900;           // the size that all layouts are made for
  static inline int realWidth = scrWidth, realHeight = scrHeight;  // the size of this screen
  static inline bool ispad = false;                                // whether this screen is narrower than that

  static inline float SPRITE_RES_SCALE = 1;  // for scripts
  static inline float AVATAR_RES_SCALE = 1;  // scales the guests' modules when they are read

  static inline bool paneldepth = true;  // paint nodes set depth and alpha on a panel of their own
  // ren hetu: people's joint picture; whether the guests' images are put on the atlas.
  static inline bool renhetuflag = false;
  static inline bool addpanel = true;          // people, cats and cars have a panel each
  static inline bool banbanpanel = true;       // for scripts: the map groups those panels
  static inline bool paotootherpanel = true;   // people's bubbles are in a layer that all share
  static inline bool nametootherpanel = true;  // the same for people's names
};

}  // namespace game
