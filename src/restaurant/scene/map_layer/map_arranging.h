// The player rearranges the room (config), furnishes it (buzhi) with pieces or with a whole blueprint, and enlarges it
// (kuojian). The bodies are in `restaurant/decoration/`; `JJConfigNode` moves the single pieces.
#pragma once
#include <array>

#include "engine/core/core.h"
#include "engine/core/part.h"
#include "engine/scene/routine.h"

namespace game {

class JJConfigNode;
class JiaJu;
class MapLayer;
class Texture;
struct BuyExpandResponse;
struct PomBlueprint;
struct StorageFurniture;

// How much furniture of one theme stands in the restaurant.
struct ThemePoints {
  int theme = 0, points = 0;
};

class MapArranging : public Part {
 public:
  // What is being rearranged: floors and walls, furniture, all of it seen flat, carpets.
  static constexpr int CONFIG_DIBAN = 0, CONFIG_JIAJU = 1, CONFIG_PINGMIAN = 2, CONFIG_DITAN = 3;

  explicit MapArranging(MapLayer& map) : map(map) {}

  // ---- map_arranging.cpp: while the room is rearranged, people stand still and are invisible
  void setconfig(bool on, int view);
  void setconfigforce(bool on, int view);
  void resetpingnode();
  bool configflag = false;
  int configkind = CONFIG_DIBAN;
  std::array<bool, 4> configcengflag{};
  Ptr<JJConfigNode> jjconfignode;  // null on a visit

  // ---- map_placing.cpp: yijian: with one tap
  void addjiajufromshop(int type, int id, int x, int y, int facing, bool movescreenflag, bool byHand);
  void addjiajufromstore(int type, int id, int x, int y, int facing, bool movescreenflag, bool byHand);
  void shopcarbeanreset(const List<Ref<StorageFurniture>>& tempbeanlist1);
  void yijianbuzhi(const Ref<PomBlueprint>& blueprint);
  void tryFront(const Ref<StorageFurniture>& front, int where);
  void huanweiqiang(int id);  // huan: "changes" the theme
  // Ids of the theme that the player is trying out, and of the one put on last.
  int weiqiangbeanindexconfiging = 0, qiangid = -1;

  // How much furniture of each theme there is, the most first.
  List<ThemePoints> gettheme(bool refreshflag);
  int getthemegp(int themeid) const;

  // ---- map_enlarging.cpp
  void kuojian(const Ref<BuyExpandResponse>& response);
  void kuojian();
  static bool getnojj(int x, int y, const List<Ptr<JiaJu>>& list);

  // ---- map_blueprints.cpp: tuzhi: a blueprint of the floor that is shown
  void tuzhi();

  // ---- for scripts
  void touzhuangxiutest();  // "steals the decor" of the restaurant visited last, which is in `storageFurnitureList`
  static inline List<Ref<StorageFurniture>> storageFurnitureList;
  void yulantu();

 private:
  void beginArranging();
  void endArranging();
  void setpeoplestop(bool stopped);

  void zhenbuzhi(const Ref<PomBlueprint>& blueprint);
  bool youzuocai() const;

  void kuojianwall(bool alongX);
  void growShell(bool alongX);
  void dressFloorsAndWalls(const List<Ref<StorageFurniture>>& records);
  void moveFurnitureWithWall(bool alongX);
  void moveChangeSetWithWall(bool alongX);

  // Suoluetu: the small picture of a blueprint; yulantu: a preview.
  Routine suoluetu();
  void getyulantu(const Ref<PomBlueprint>& blueprint, const Ref<Texture>& tex);

  MapLayer& map;
  List<ThemePoints> lst = nullptr;  // the result of `gettheme`; null before its first call
};

}  // namespace game
