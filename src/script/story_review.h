// The screen for reading stories again: those of the main line that the player has reached, by chapter.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class Label;
class UIDovPlayer;
struct Task_Story_ChapterBean;
struct Task_StoryBean;

struct StoryTitleItem_Data : GridItem_Data {
  int storyId = 0;  // the chapter
  List<int> ids;    // the scenes of the chapter that the player has reached
  callbackObj callObj;
};

class StoryTitleItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void onEvent_Click(Node*) { callObj(temp); }
  void onCreate() override;
  void onStart() override;

  Ptr<Label> label_Title;
  Ptr<UIDovPlayer> player;
  Ref<Task_Story_ChapterBean> def;
  callbackObj callObj;
  Ref<StoryTitleItem_Data> temp;
};

struct StoryContentItem_Data : GridItem_Data {
  int storyId = 0;  // the scene
};

class StoryContentItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void onCreate() override;

  Ptr<Label> label_content;
  Ref<Task_StoryBean> bean;
};

class StoryReviewInteface : public DialogBehaviour {
 public:
  static StoryReviewInteface* getInstance() { return instance.get(); }
  void initContent(const Ref<StoryTitleItem_Data>& chapter);

  void onCreate() override;
  void onStart() override;

  static inline Ptr<StoryReviewInteface> instance;
  Ptr<GridAdapter> titleAdapter, contentAdapter;
  Ptr<Node> obj_Title, obj_Content;  // templates of their rows
  Ptr<Sprite> gridRect;              // the frame around the chosen chapter

 private:
  GridAdapter::Entries reachedChapters();
};

}  // namespace game
