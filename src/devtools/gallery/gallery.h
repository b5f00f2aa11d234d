// Shows all widgets and effects in use, for artists and developers: ./play --show Gallery
// Every template in content/ui/Gallery/ is a page. The `tag` of its root is the caption of its tab.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Gallery : public Component {
 public:
  std::string folder = "Gallery/", title = "组件陈列";  // the template "Trials" sets other values
  Ptr<Node> tab;  // copied for each page; the copy has the name of the page's file

  void show(const std::string& name);  // creates the page anew

  void onStart() override;

 private:
  void addTab(const std::string& name);

  Ptr<Node> page_;
};

}  // namespace game
