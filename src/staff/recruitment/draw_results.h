// What a draw has brought, a card for each thing. A rare girl makes her entrance before her card lands.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_pool.h"

namespace game {

struct RewardBean;
struct StaffBean;

Ref<StaffBean> girlIn(const Ref<Record>& entry);  // herself, or whose pieces they are; else none

class StaffRecruitCard : public Component {
 public:
  // `bean` is a `StaffBean` or a `RewardBean`.
  void setStaffBean(const Ref<Record>& bean, int depth, Vec3 endPos, bool isOnlyRoll);   // lands, then `nextCard`
  void setStaffBean2(const Ref<Record>& bean, int depth, Vec3 endPos, bool isOnlyRoll);  // lies there at once
  void nextCard();

  void showStaffAnimation(const Ref<StaffBean>& staff, bool isByPiece, bool animated);
  void showRollItemAnimation(const Ref<RewardBean>& item, bool animated);

  // ---- its face
  void initRollItem(const Ref<RewardBean>& item);
  void setStar(int star);
  void setQuality(int index);
  void updateCountLabel(int count);

  void onCreate() override;

  Ptr<Panel> panel;
  Ptr<Node> texture;  // its back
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
  static inline bool limaflag = true;  // lima: at once. No summoning, no entrances
  static StaffRecruitShowInteface* getInstance() { return instance.get(); }

  void setStaffCardList(const List<Ref<Record>>& entries) { listBean = entries; }
  void startShow();  // the next card, or all; after the last one the button
  static Vec3 getItemPosition(int index, int count);

  void onCreate() override;
  void onStart() override;
  void onDestroy() override;

  List<Ref<Record>> listBean;
  Ref<BasePoolDat> unseen;  // until all cards lie there
  List<Ptr<StaffRecruitCard>> cardLists;
  Ptr<Node> obj_present, recuritItem;
  int panelDepth = 0;

 private:
  void addCard(bool animated);
  void explainSecondGirl();
  void confirm();
};

}  // namespace game
