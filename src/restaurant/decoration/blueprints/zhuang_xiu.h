// zhuangxiu, "decoration": a miniature of a layout, built out of sight for one picture. The living restaurant and its
// grid stay untouched. yulan: preview.
#pragma once
#include "engine/draw/camera.h"
#include "model/rules/layouts.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/grid/cell_data.h"

namespace game {

class ZhuangXiu : public Record {
 public:
  explicit ZhuangXiu(const Ref<PomBlueprint>& blueprint);  // builds it, without the pieces that can't be
  ZhuangXiu(int width, int height, int upperWidth, int upperHeight,
            const List<Ref<StorageFurniture>>& storageFurnitureList,
            bool upflag);  // leaves that to `init`
  void init();

  // a fitting
  JiaJu* addjiajuyulan(int x, int y, int kind, int design, int facing, bool upflag, Node* parent);
  // none for a front of the house
  JiaJu* addjiajuyulan(const Ref<StorageFurniture>& record, bool upflag, Node* parent);
  void paixuyulan();  // gives all their depths
  int inserttotemp(const List<Ptr<Role>>& templist, const Role& actor) const;

  // paizhao, "taking a photo", which is the end of the miniature.
  Routine paizhao();  // into the file at `picturePath`
  Routine paizhao(Ref<Texture> tex);
  static std::string picturePath();

  Ref<PomBlueprint> blueprint;
  int roomw = 0, roomh = 0, uproomw = 0, uproomh = 0;
  List<Ref<StorageFurniture>> storageFurnitureList;
  bool upflag = false;  // it is the staff room's

  CellGrid dataArray1;
  Ptr<Node> otherroot0;
  Ptr<Camera> cam;
  List<Ptr<JiaJu>> rolelist1, jjlist1;        // what stands freely
  List<Ptr<JiaJu>> walllist1, upwalllist1;    // walls; railings
  List<Ptr<JiaJu>> floorlist1, upfloorlist1;  // the layout's tiles; those of the bare upper floor
  List<Ptr<JiaJu>> otherjjlist1, zhutilist1;  // door frame and front; all that changes with the theme

 private:
  RoomPlan plan() const { return {roomw, roomh}; }
  Node* setUpStage();
  void markGroundFloor(CellData& cell) const;
  void markUpperFloor(CellData& cell) const;
  void buildUpperFloor(Node* holder);
  void addRecords(Node* holder);
  void giveDepths(const std::vector<JiaJu*>& pieces, int first, int step) const;
};

}  // namespace game
