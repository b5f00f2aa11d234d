// The events of a node that its template binds to methods. It is a component, so that it is copied with the node: the
// copy's events then call methods of the copied screen.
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
