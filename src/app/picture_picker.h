// What a phone's gallery is to its host: the player chooses among the pictures of a folder.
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

  // The file as a profile wants it: a small disc from its middle. A GIF that may move and is light enough stays as it
  // is. Empty if it is no picture.
  static std::string cropped(const std::string& file, bool mayMove);

  void refresh();
  void choose(const std::string& path);

  void onCreate() override { setShowAnim(true); }
  void onStart() override { refresh(); }
  void onFocus(bool focus) override;  // he may have been away to put one there

 private:
  bool mayMove_ = false;
};

}  // namespace game
