// Whose room? A card ("tou": head) for every girl who has one: the player's own first, the others darkened after them.
#pragma once
#include "defs/reading/cells.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "staff/room/wu_page.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct StaffDefBean;

class SelectRenNode : public WuChooser {
 public:
  void refreshdata();  // the list alone, with all namesakes
  void refresh();      // list and cards, one for each girl
  void refreshlist();
  int getindex(const Ref<StaffBean>& staff) const;                 // 0 if she isn't there
  Ref<StaffBean> stepFrom(const Ref<StaffBean>& shown, int step);  // round the list; none if it is empty
  static float wanchengdu(const Ref<StaffBean>& staff);            // "completion": percent of her stories
  static void starOrderDesc(StaffList list);                       // the rarest first, then by stars
  static void starOrderDesc(Rows<StaffDefBean> list);

  static bool hasACard(const StaffDefBean& row);
  static Ref<Texture> portraitOf(const Ref<StaffBean>& girl);
  static Ref<Texture> portrait(const std::string& name, bool mayBeHalved);
  static void clear() { textureBuffers.clear(); }

  void onCreate() override;
  void onStart() override;

  Ptr<GridAdapter> grid;
  Ptr<Node> itemObject, bg2;

  StaffList staffList;
  int nowindex = 0;
  bool initover = false;
  static inline std::map<std::string, Ref<Texture>> textureBuffers;
};

struct TouCard_Data : GridItem_Data {
  Ref<StaffBean> bean;        // if she is his ...
  Ref<StaffDefBean> defBean;  // ... or else
  int suchemeID = 0;          // her place in the chooser's list; below 0 for the others
};

// What the cards of the chooser and of the album have in common.
class GirlCard : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  virtual void setStaffBean(const Ref<StaffBean>& staff, int place);
  virtual void setStaffDefBean(const Ref<StaffDefBean>& row, int place);  // darkened

  static inline Array<std::string> pingzhisprname = {"", "", "R", "SR", "SSR", "UR"};  // by rarity

  Ptr<Label> namelabel;
  Ptr<Picture> lihui;
  Ptr<Sprite> pinzhi;  // rarity
  Ptr<Node> tophei;    // the dark cover

  Ref<StaffBean> bean;
  int index = -1;  // below 0 if she isn't his

 private:
  void show(const StaffDefBean& row, const Ref<Texture>& portrait);
};

class TouCard : public GirlCard {
 public:
  void setStaffBean(const Ref<StaffBean>& staff, int place) override;
  void setStaffDefBean(const Ref<StaffDefBean>& row, int place) override;
  void refresh();  // marks and heart
  std::string getvaluestring(int line) const;

  void onEvent_button(Node*);
  void onEvent_buttonxin(Node*);

  void onCreate() override;
  void onStart() override;

  List<Ptr<Sprite>> xing;          // stars, from the right
  List<Ptr<Label>> xinxilabel;     // lines of information, each in a holder of its own
  Ptr<Node> xinweituo, xinjuqing;  // marks: a new commission, a new story
  Ptr<Node> xinnode, xinsprite;
  Ptr<Label> xinlabel;

  int xinnum = 0;

 private:
  void showStars(int stars);
};

}  // namespace game
