// zhuangxiu, "decoration": a miniature of a layout, built out of sight for a single picture. It doesn't touch the real
// restaurant and its grid. yulan: preview.
#pragma once
#include "engine/draw/camera.h"
#include "model/rules/layouts.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/grid/cell_data.h"

namespace game {

class ZhuangXiu : public Record {
 public:
  explicit ZhuangXiu(const Ref<PomBlueprint>& blueprint);  // also builds it, without the pieces that can't be put up
  ZhuangXiu(int width, int height, int upperWidth, int upperHeight,
            const List<Ref<StorageFurniture>>& storageFurnitureList,
            bool upflag);  // doesn't build it yet: call `init`
  void init();

  // Adds a fitting.
  JiaJu* addjiajuyulan(int x, int y, int kind, int design, int facing, bool upflag, Node* parent);
  // Adds a piece of furniture. Returns null for a front of the house.
  JiaJu* addjiajuyulan(const Ref<StorageFurniture>& record, bool upflag, Node* parent);
  void paixuyulan();  // sets the depths of all pieces
  int inserttotemp(const List<Ptr<Role>>& templist, const Role& actor) const;

  // paizhao, "taking a photo". This also destroys the stage, so it ends the miniature.
  Routine paizhao();  // writes the picture into the file at `picturePath`
  Routine paizhao(Ref<Texture> tex);
  static std::string picturePath();

  Ref<PomBlueprint> blueprint;
  int roomw = 0, roomh = 0, uproomw = 0, uproomh = 0;
  List<Ref<StorageFurniture>> storageFurnitureList;
  bool upflag = false;  // a layout of the staff room

  CellGrid dataArray1;
  Ptr<Node> otherroot0;
  Ptr<Camera> cam;
  List<Ptr<JiaJu>> rolelist1, jjlist1;        // pieces that stand freely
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
