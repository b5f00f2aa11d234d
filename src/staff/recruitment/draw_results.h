// The results of a draw: a dialog with a card for each thing. A rare girl has an entrance before her card appears.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_pool.h"

namespace game {

struct RewardBean;
struct StaffBean;

// The girl who was drawn, or whose pieces were; null for other items and for pieces of common girls.
Ref<StaffBean> girlIn(const Ref<Record>& entry);

class StaffRecruitCard : public Component {
 public:
  // Plays the card's animation, then calls nextCard(). `bean` is a `StaffBean` or a `RewardBean`.
  void setStaffBean(const Ref<Record>& bean, int depth, Vec3 endPos, bool isOnlyRoll);
  // The same without an animation: shows the card in its place at once.
  void setStaffBean2(const Ref<Record>& bean, int depth, Vec3 endPos, bool isOnlyRoll);
  void nextCard();

  void showStaffAnimation(const Ref<StaffBean>& staff, bool isByPiece, bool animated);
  void showRollItemAnimation(const Ref<RewardBean>& item, bool animated);

  // ---- the front of the card
  void initRollItem(const Ref<RewardBean>& item);
  void setStar(int star);
  void setQuality(int index);
  void updateCountLabel(int count);

  void onCreate() override;

  Ptr<Panel> panel;
  Ptr<Node> texture;  // the back of the card
  Ptr<Node> obj_light, obj_Item, starPresent;
  List<Ptr<Node>> bgs, starList;
  Ptr<Label> label_Name, label_Quality, label_Count;
  Ptr<Sprite> sprite_Count;
  Ptr<UIDovPlayer> paintNode;

  Ref<Record> bean;
  Vec3 endPos;
  bool isPlaying = true;
  bool isOnlyRoll = false;

 private:
  void show(const Ref<Record>& entry, int depth, Vec3 place, bool isAlone, bool animated);
  void showGirl(const StaffBean& girl);
  void hideOrnaments();
  void lieInPlace();
  void land();
  void pressIcon(Node* icon, bool isDown);
  void tapBack(Node*);
};

class StaffRecruitShowInteface : public DialogBehaviour {
 public:
  static inline Ptr<StaffRecruitShowInteface> instance;
  // Lima: at once. Whether to skip the summoning show and the entrances.
  static inline bool limaflag = true;
  static StaffRecruitShowInteface* getInstance() { return instance.get(); }

  void setStaffCardList(const List<Ref<Record>>& entries) { listBean = entries; }
  // Adds the next card, or all with `limaflag`; after the last one, adds the button.
  void startShow();
  static Vec3 getItemPosition(int index, int count);

  void onCreate() override;
  void onStart() override;
  void onDestroy() override;

  List<Ref<Record>> listBean;
  Ref<BasePoolDat> poolEntry;  // the draw's entry in the dialog pool; removed when all cards are shown
  List<Ptr<StaffRecruitCard>> cardLists;
  Ptr<Node> obj_present, recuritItem;
  int panelDepth = 0;

 private:
  void addCard(bool animated);
  void explainSecondGirl();
  void confirm();
};

}  // namespace game
