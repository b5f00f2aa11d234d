// Measures of the screen and switches of the drawing. Only scripts change the switches.
#pragma once

namespace game {

struct CTGlobal {
  // The screen in units of the interface: what everything is laid out for, and what this one has.
  static constexpr int scrWidth = 1600, scrHeight = 900;
  static inline int realWidth = scrWidth, realHeight = scrHeight;

  static inline bool paneldepth = true;      // paint nodes may leave depth and alpha to a panel of their own
  static inline bool renhetuflag = false;    // ren he tu: the picture of the paper dolls goes onto the scene's atlas
  static inline float AVATAR_RES_SCALE = 1;  // of that picture, against the numbers in their file
};

}  // namespace game
