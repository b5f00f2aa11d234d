// All widgets and effects at work, for those who draw and build them: ./play --show Gallery
// Every template in content/ui/Gallery/ is a page, and the `tag` of its root the caption of its tab.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Gallery : public Component {
 public:
  std::string folder = "Gallery/", title = "组件陈列";  // the trials have their own
  Ptr<Node> tab;                                        // one is copied for each page, and named like its file

  void show(const std::string& name);  // makes the page anew

  void onStart() override;

 private:
  void addTab(const std::string& name);

  Ptr<Node> page_;
};

}  // namespace game
