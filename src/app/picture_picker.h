// Does on the desktop what a phone's gallery does: the player chooses among the pictures of a folder.
#pragma once
#include "engine/draw/picture.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

struct PickerEntry : GridItem_Data {
  std::string path;
};

class PickerCell : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void onTapped(Node* clicked);
};

class PicturePicker : public DialogBehaviour {
 public:
  static void open(bool mayMove);
  static std::string folder();  // the setting "picture_folder"

  // Returns the picture for a profile: a small disc from the middle of the file's. With `mayMove`, a GIF that is small
  // enough stays as it is. Empty if the file is no picture.
  static std::string cropped(const std::string& file, bool mayMove);

  void refresh();
  void choose(const std::string& path);

  void onCreate() override { setShowAnim(true); }
  void onStart() override { refresh(); }
  void onFocus(bool focus) override;  // the player may have left the game to put a picture there

 private:
  bool mayMove_ = false;
};

}  // namespace game
