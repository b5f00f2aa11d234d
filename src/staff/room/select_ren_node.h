// The list in which the player chooses whose room to enter. It has a card ("tou": head) for every girl who can have
// one: first the player's own girls, then the others, darkened.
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
  void refreshdata();  // only the list, with all namesakes
  void refresh();      // the list and the cards, one for each girl
  void refreshlist();
  int getindex(const Ref<StaffBean>& staff) const;  // 0 if the girl isn't in the list
  // The next (1) or previous (-1) girl in the list, which is circular; null if it is empty.
  Ref<StaffBean> stepFrom(const Ref<StaffBean>& shown, int step);
  // "Completion": how many percent of the girl's stories are unlocked.
  static float wanchengdu(const Ref<StaffBean>& staff);
  static void starOrderDesc(StaffList list);  // the rarest first, then by stars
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
  Ref<StaffBean> bean;        // if the player has the girl; ...
  Ref<StaffDefBean> defBean;  // ... otherwise her row of the table
  int suchemeID = 0;          // index in `staffList`; below 0 for girls whom the player doesn't have
};

// Base of the cards in the chooser and in the album.
class GirlCard : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  virtual void setStaffBean(const Ref<StaffBean>& staff, int place);
  virtual void setStaffDefBean(const Ref<StaffDefBean>& row, int place);  // darkens the card

  static inline Array<std::string> pingzhisprname = {"", "", "R", "SR", "SSR", "UR"};  // sprites, by rarity

  Ptr<Label> namelabel;
  Ptr<Picture> lihui;
  Ptr<Sprite> pinzhi;  // rarity
  Ptr<Node> tophei;    // the dark cover of girls whom the player doesn't have

  Ref<StaffBean> bean;
  int index = -1;  // below 0 if the player doesn't have the girl

 private:
  void show(const StaffDefBean& row, const Ref<Texture>& portrait);
};

class TouCard : public GirlCard {
 public:
  void setStaffBean(const Ref<StaffBean>& staff, int place) override;
  void setStaffDefBean(const Ref<StaffDefBean>& row, int place) override;
  void refresh();  // the marks and the heart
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
