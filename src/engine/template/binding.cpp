/*
 * Keeps each binding in three parallel lists, where one index means an event, its target and its
 * method. bind() connects at once if the component is already shown; otherwise onCreate() connects
 * what was stored.
 */
#include "engine/template/binding.h"

#include "engine/template/events.h"

namespace game {

void EventBindings::bind(const std::string& event, Component* target, const std::string& method) {
  events.add(event);
  targets.add(target);
  methods.add(method);
  if (shown()) connect(events.size() - 1);
}

void EventBindings::onCreate() {
  for (int i = 0; i < events.size(); ++i) connect(i);
}

void EventBindings::connect(int index) {
  // The handler holds its own copies and doesn't read the lists again.
  const Ptr<Component> target = targets[index];
  const std::string method = methods[index];
  const Ptr<Node> sender = node;
  const bool known = listenTo(events[index], *node, [=](bool down) {
    if (target) callMethod(*target, method, sender.get(), down);
  });
  if (!known) fail(node->path() + " has no event " + events[index]);
}

}  // namespace game
