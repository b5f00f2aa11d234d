// Events of a node that its template binds to methods. A component, so that copies bind to the copy's own screens.
#pragma once
#include "engine/scene/node.h"

namespace game {

class EventBindings : public Component {
 public:
  List<std::string> events;
  List<Ptr<Component>> targets;
  List<std::string> methods;

  void bind(const std::string& event, Component* target, const std::string& method);
  void onCreate() override;

 private:
  void connect(int index);
};

}  // namespace game
