// The entries of a girl's page of facts: a story, a picture from a story ("CG"), a line that the girl can say.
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
  // ---- pictures under "luares/": each is loaded once and kept until the girl's room closes
  static Ref<Texture> getTextureFromBuffer(const std::string& key);
  static void cleartexbuffer() { textureBuffers.clear(); }

  void initItem(const Ref<GridItem_Data>& data) override;
  void onEvent_button(Node*);

  void onStart() override;

  // Biaoti: title; jieshao: "introduction", says what unlocks the story.
  Ptr<Label> btlabel, jieshaolabal;
  Ptr<Label> weijiesuolabel;   // "not unlocked"
  Ptr<Node> suo;               // lock
  Ptr<Node> yilingqu;          // "reward taken"
  Ptr<Node> xinjuqingnode;     // "new story"
  Ptr<Picture> toptex, texdi;  // the story's banner; the background under it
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
  bool jiesuo() const;  // "unlocked": whether the player has seen its story to the end
  void onEvent_button(Node*);

  void onCreate() override;

  Ptr<Picture> lihui;
  Ptr<Node> tophei;
  Ptr<Label> juqingname;  // the name of its story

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
