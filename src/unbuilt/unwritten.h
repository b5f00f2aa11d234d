// Stands in for a template that nobody has written yet: tells the player that it isn't open, and closes again.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

class UnwrittenScreen : public Component {
 public:
  void setFeature(const std::string& name, const std::string& sprite);  // as players know it from its button
  void close(Node* clicked);
  void onCreate() override;

  Ptr<Label> title, message;
  Ptr<Sprite> icon;
};

// For the opener of a feature that doesn't stand yet. Gives what such an opener returns: no dialog.
std::nullptr_t showUnwritten(const std::string& templateName, const std::string& feature, const std::string& sprite);

}  // namespace game
