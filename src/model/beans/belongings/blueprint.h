// Room layouts that players share.
#pragma once
#include <functional>

#include "wire/pom_base_bean.h"

namespace game {

struct BlueImgBean;

// One piece of furniture in a layout.
struct PomSimpleFurniture : PomBaseBean {
  int type = 0;
  int id = 0;
  int tileX = 0;
  int tileY = 0;
  int direct = 0;

  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getTileX() const { return tileX; }
  void setTileX(int value) { tileX = value; }
  int getTileY() const { return tileY; }
  void setTileY(int value) { tileY = value; }
  int getDirect() const { return direct; }
  void setDirect(int value) { direct = value; }
};

// A room layout that a player has made.
struct PomBlueprint : PomBaseBean {
  static constexpr int BLUEPRINT_TYPE_CAFE = 0;
  static constexpr int BLUEPRINT_TYPE_STAFFROOM = 1;
  static constexpr int FROM_CAFE = 0;  // values of `from`: the list from which the layout is shown
  static constexpr int FROM_ROOM = 1;
  static constexpr int FROM_MYPRINT = 2;
  static constexpr int FROM_MYCOLLECT = 3;
  static constexpr int state_Normal = 0;
  static constexpr int state_Null = 1;  // a free slot
  static constexpr int state_Lock = 2;

  int64_t createTime = 0;  // when the author uploaded the layout, in epoch ms
  int id = 0;
  std::string userNickname;                  // the author's nickname at the time of creation
  int userId = 0;                            // the author's user id
  int area_x = 0;                            // width of the room for which the layout was made, in cells
  int area_y = 0;                            // depth of the room for which the layout was made, in cells
  int like_sum = 0;                          // players who have rated the layout up, minus those who have rated it down
  int mark_sum = 0;                          // how many players have the layout in their collection
  int type = 0;                              // the kind of room, one of the `BLUEPRINT_TYPE_` constants
  bool isPublic = true;                      // whether the public lists show the layout
  bool isAnonymity = false;                  // whether lists hide the author's name
  std::string sign;                          // the author's text about the layout; stored, no effect
  List<Ref<PomSimpleFurniture>> furnitures;  // one entry for each piece

  // Loads the layout's thumbnail. The callback gets the `Texture` at once or later; it is never called if there is
  // none. Defined beside the cache of thumbnails.
  Ref<BlueImgBean> getThumbTexture(std::function<void(const Ref<Record>& object)> callObj) const;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  int getArea_x() const { return area_x; }
  void setArea_x(int value) { area_x = value; }
  int getArea_y() const { return area_y; }
  void setArea_y(int value) { area_y = value; }
  int getLike_sum() const { return like_sum; }
  void setLike_sum(int value) { like_sum = value; }
  int getMark_sum() const { return mark_sum; }
  void setMark_sum(int value) { mark_sum = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  bool isPubliced() const { return isPublic; }
  void setPublic(bool value) { isPublic = value; }
  bool isAnonymityed() const { return isAnonymity; }
  void setAnonymity(bool value) { isAnonymity = value; }
  std::string getSign() const { return sign; }
  void setSign(const std::string& value) { sign = value; }
  List<Ref<PomSimpleFurniture>> getFurnitures() const { return furnitures; }
  void setFurnitures(const List<Ref<PomSimpleFurniture>>& value) { furnitures = value; }
  int getFrom() const { return from; }
  void setFrom(int list) { from = list; }
  int getState() const { return state; }
  void setState(int slot) { state = slot; }

 private:
  int from = FROM_CAFE;
  int state = state_Normal;
};

}  // namespace game
