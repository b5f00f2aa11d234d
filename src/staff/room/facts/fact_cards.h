// The rows of her page of facts: a story, a picture from one ("CG"), a line that she can say.
#pragma once
#include "defs/rows/stories.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct StoryItem_Data : GridItem_Data {
  Ref<StaffStoryLockBean> bean;
};

class StoryItem : public GridItem {
 public:
  // ---- pictures under "luares/": each is loaded once, until her room closes
  static Ref<Texture> getTextureFromBuffer(const std::string& key);
  static void cleartexbuffer() { textureBuffers.clear(); }

  void initItem(const Ref<GridItem_Data>& data) override;
  void onEvent_button(Node*);

  void onStart() override;

  Ptr<Label> btlabel, jieshaolabal;  // biaoti: title; jieshao: "introduction", what unlocks it
  Ptr<Label> weijiesuolabel;         // "not unlocked"
  Ptr<Node> suo;                     // lock
  Ptr<Node> yilingqu;                // "reward taken"
  Ptr<Node> xinjuqingnode;           // "new story"
  Ptr<Picture> toptex, texdi;        // its banner; the ground under it
  Ptr<Node> but;
  Ptr<Label> butlabel;
  Ptr<RewardItem_Count> jiangli;  // reward

  Ref<StoryItem_Data> mydata;
  static inline std::map<std::string, Ref<Texture>> textureBuffers;
};

struct CGCard_Data : GridItem_Data {
  Ref<Staff_CGBean> bean;
  int suchemeID = 0;
};

class CGCard : public GridItem {
 public:
  static GridAdapter::Entries entriesOf(const Rows<Staff_CGBean>& pictures, int firstNumber, int step);

  void initItem(const Ref<GridItem_Data>& data) override;
  void setBean(const Ref<Staff_CGBean>& picture, int place);
  bool jiesuo() const;  // "unlocked": its story has been seen to the end
  void onEvent_button(Node*);

  void onCreate() override;

  Ptr<Picture> lihui;
  Ptr<Node> tophei;
  Ptr<Label> juqingname;  // of its story

  Ref<Staff_CGBean> bean;
  int index = 0;
};

struct SoundCard_Data : GridItem_Data {
  Ref<Staff_DialogBean> bean;
  int suchemeID = 0;
};

class SoundCard : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setBean(const Ref<Staff_DialogBean>& line, int place);
  void onEvent_button(Node*);

  void onCreate() override;

  Ptr<Label> label;

  Ref<Staff_DialogBean> bean;
  int index = 0;
};

}  // namespace game
