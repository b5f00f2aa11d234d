// The gallery's page with one list of each kind.
#pragma once
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/lists/grid_attach.h"
#include "ui/blocks/lists/loop_scroll_view.h"
#include "ui/blocks/lists/table_adapter.h"

namespace game {

class ListPage : public Component {
 public:
  Ptr<GridAdapter> pooled;
  Ptr<GridAttach> attached;
  Ptr<TableAdapter> table;
  Ptr<LoopScrollView> ring;

  // ---- the actions of the buttons under the lists
  void emptyOrFill();
  void addCell();
  void addMessage();
  void removeSecond();

  void onStart() override;

 private:
  void makeCell();
  void fillRing();

  int cells_ = 0, messages_ = 0;  // made so far
};

// Shows the sweet of its entry's number.
class GalleryRow : public GridItem {
 public:
  Ptr<Sprite> icon;
  Ptr<Label> label;

  void showSweet(int number);
  void initItem(const Ref<GridItem_Data>& data) override { showSweet(data->id); }
};

class GalleryMessage : public GridItem {
 public:
  Ptr<Sprite> bubble;
  Ptr<UIEmojiLabel> words;

  void initItem(const Ref<GridItem_Data>& data) override;
};

}  // namespace game
