// Names and icons of the types of furniture, and the record of a thing on tiles. The game itself builds nothing on this
// record: it is there for scripts.
#pragma once
#include <array>

#include "engine/core/core.h"
#include "engine/scene/values.h"
#include "engine/values/numbers.h"

namespace game {

struct Avatar;

struct CObject : Record {
  using Tiles = List<List<int>>;  // rows along y

  // ---- by type of furniture: its name, its group of icons, how many a player may have
  static const std::array<std::string, 90> typeName, typeStr;
  static const std::array<int, 60> FURNITURE_MAX;

  enum Person {
    TYPE_CUSTOMER = 100,
    TYPE_REST_STAFF,
    TYPE_WAITER,
    TYPE_COOK,
    TYPE_PROMOTER,
    TYPE_MANAGER,
    TYPE_BUSINESSMAN,
    TYPE_SELLER,
    TYPE_ASSISTANT,
    TYPE_DELIVERYMAN
  };
  enum Facing { DIR_DOWN, DIR_LEFT, DIR_UP, DIR_RIGHT };
  enum Bubble {
    BUBBLE_NO_CHAIR,
    BUBBLE_NO_ENERGY,
    BUBBLE_NO_COOK,
    BUBBLE_HANDLE_KITCHEN,
    BUBBLE_HANDLE_STAFF,
    BUBBLE_REQUEST_WORK,
    BUBBLE_DISH_FINISHED,
    BUBBLE_EMPRY,
    BUBBLE_WAITING_DISH,
    BUBBLE_COINS,
    BUBBLE_GIFT,
    BUBBLE_MYSTIC_SHOP,
    BUBBLE_EMPTY_EMO,
    BUBBLE_MISSION,
    BUBBLE_DISH_RESEARCH_FINISHED,
    BUBBLE_HANDLE_KITCHEN_RESEARCH,
    BUBBLE_HANDLE_MONTHCARD_CRYSTALS,
    BUBBLE_HANDLE_MONTHCARD_STAFF,
    BUBBLE_HANDLE_MONTHCARD_CRYSTALS_EXTRA,
    BUBBLE_HANDLE_MONTHCARD_STAFF_EXTRA,
    BUBBLE_QTE_DAI = 101,
    BUBBLE_QTE_GIFT,
    BUBBLE_QTE_DRESS,
    BUBBLE_BE_HANDLED = 110
  };
  static Tiles tiles(int width, int rows);
  static inline const Tiles tile1x1 = tiles(1, 1), tile1x2 = tiles(1, 2), tile1x3 = tiles(1, 3), tile2x1 = tiles(2, 1),
                            tile2x2 = tiles(2, 2), tile2x3 = tiles(2, 3), tile3x1 = tiles(3, 1), tile3x2 = tiles(3, 2),
                            tile3x3 = tiles(3, 3);

  // ---- where it stands and looks
  int getTileLength() const;
  void faceTo(const CObject& obj);
  Array<int> getFaceToTile();  // x and y. Always the same array, which the next call overwrites
  int getOppositeDirect() const;
  int getBottomTileXInt() const;
  int getBottomTileYInt() const;
  float getBottomTileX() const { return float(getBottomTileXInt()); }
  float getBottomTileY() const { return float(getBottomTileYInt()); }
  float getDepth() const;
  bool deeper(const CObject& other) const;
  void clear();

  // ---- plain getters and setters
  int getTileX() const { return tileX; }
  int getTileY() const { return tileY; }
  int getDirect() const { return direct; }
  Tiles getTileSpace() const { return tileSpace; }
  bool isVisible() const { return visible; }
  void setTileSpace(const Tiles& tiles) { tileSpace = tiles; }
  void setId(int value) { id = value; }
  void setDirection(int value) { direct = value; }
  void setState(int value) { state = value; }
  void setAlpha(float value) { alpha = value; }
  void setVisible(bool value) { visible = value; }
  void setSelected(bool value) { selected = value; }
  void setGlowSize(int value) { glowSize = value; }
  void setShowPerson(bool value) { showPerson = value; }
  void setBubbleClicked(bool value) { bubbleClicked = value; }
  void notifyTileChanged() { tileChanged = true; }
  bool contains(float x, float y) const { return false; }
  bool inBubbleArea(float x, float y) const { return false; }
  bool step() { return false; }
  bool behindWall() const { return false; }

  int type = 12, id = 0, state = 0, direct = DIR_DOWN;
  float x = 0, y = 0, alpha = 1;
  float depth = Random::range(0.f, 0.01f);  // random, so that two things never have the same depth
  int tileX = 0, tileY = 0, btmTileX = 0, btmTileY = 0, minGap = 0;
  Tiles tileSpace = tile1x1;
  Rect rect;
  Ref<Avatar> avatar;
  int bubbleType = 0, bubbleHeight = 150, glowSize = 3;
  bool visible = true, showPerson = true, shouldDrawThisTime = true, selected = false, handled = false;
  bool showBubble = false, bubbleClicked = false, tileChanged = false, cleared = false;
  Array<int> tmpFaceToTile = Array<int>(2);
};

}  // namespace game
