// Bullet comments ("danmu"): the messages on a restaurant's board move across the screen, or stand for a while at its
// top or bottom.
#pragma once
#include "api/chat.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "model/beans/messages/mail.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class MapLayer;

// One comment with its label.
class DanMu : public Component {
 public:
  static constexpr int ROLL = 0, TOP = 1, BOTTOM = 2;
  static inline const Array<std::string> colorDef = {"#ffffff", "#000000", "#ff0000", "#00ff00",
                                                     "#0000ff", "#ffff00", "#00ffff", "#ff00ff"};
  static inline const Array<std::string> shadow = {"#00000088", "#606060ff", "#00000088", "#00000088", "#00000088",
                                                   "#00000088", "#00000088", "#00000088"};  // for scripts; by colour
  static void setLabelEffect(Label* label, int fontsize, int style, int color);

  DanMu* set(const Ref<Message>& msg, int onLine);
  float right() const { return node->position().x + width; }
  int deadTime() const;
  void clear() { dead = true; }
  void onFrame() override;

  std::string content;
  int style = ROLL, color = 0, line = 0;
  float width = 0, speed = 0;          // units a frame
  int64_t startTime = 0, life = 3000;  // `life`: how long a comment that doesn't move is shown, in ms
  bool containsRect = false;           // whether the player wrote it; it is then underlined
  bool dead = false;
  Ptr<Label> label;
};

// The layer on which the comments move. It closes when nothing is left to show; the next comment opens a new one.
class DanMuManager : public DialogBehaviour {
 public:
  DanMuManager() { isPassing = true; }

  static inline const Rect zoneRect{-800, -425, 800, 425};  // left, bottom, right, top
  static inline Ptr<DanMuManager> instance;
  static DanMuManager* getInstance() { return instance.get(); }
  static void add(const Ref<Message>& msg);

  void init(const List<Ref<Message>>& messageList, bool isOwn);  // spreads the comments over time
  bool isOwnCafe() const { return ownCafe; }
  int getLine(const std::string& content, int style);
  void clear();
  void closeDialog(Node* obj) override;

  void onCreate() override;
  void onFrame() override;

  List<Ref<Message>> messageCache;  // comments that wait until their `time`
  List<Ptr<DanMu>> danmus;
  bool ownCafe = false;
  Ptr<Label> label_Test;  // measures the width of texts
  Ptr<Node> item, bulletPrent;
  // The parent of comments at the bottom. On tall screens it is lower than `bulletPrent`.
  Ptr<Node> atBottom;

 private:
  void startNextDue();
  std::optional<int> emptiestLine(int style) const;
  std::optional<int> freeLane(float width) const;

  Ptr<MapLayer> restaurant_;  // the restaurant whose comments these are
};

// The dialog for style and colour of the player's own comments.
class BulletScreenSetDialog : public DialogBehaviour {
 public:
  void initToggle();
  void setMode(int index);
  void setColor(int index);
  int getMode() const;
  int getColor() const;

  void onEvent_close(Node* button) { closeDialog(button); }
  void closeDilaogEvent() override;
  void onCreate() override;
  void onStart() override { initToggle(); }

  Array<Ptr<Toggle>> toggle_bullet_mode, toggle_bullet_Color;
};

}  // namespace game
