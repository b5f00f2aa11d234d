// The screen in units of the interface, and the switches of how the map and its figures are drawn.
#pragma once

namespace game {

struct CTGlobal {
  static constexpr int scrWidth = 1600, scrHeight = 900;           // what everything is laid out for
  static inline int realWidth = scrWidth, realHeight = scrHeight;  // what this screen has
  static inline bool ispad = false;                                // it is narrower than that

  static inline float SPRITE_RES_SCALE = 1;  // for scripts
  static inline float AVATAR_RES_SCALE = 1;  // of the guests' modules, as they are read

  static inline bool paneldepth = true;        // paint nodes set depth and alpha on their own panel
  static inline bool renhetuflag = false;      // "people's joint picture": the guests' images go onto the atlas
  static inline bool addpanel = true;          // people, cats and cars have a panel each
  static inline bool banbanpanel = true;       // for scripts: the map groups those panels
  static inline bool paotootherpanel = true;   // a person's bubble hangs in a shared layer ...
  static inline bool nametootherpanel = true;  // ... and so does her name
};

}  // namespace game
