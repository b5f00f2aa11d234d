// The banner that slides down from the top edge and says what has happened without the player's doing. One banner is
// shown at a time, for four seconds. It is placed where it covers nothing that is being read.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/core/sight.h"

namespace game {

class Label;
class Picture;
class PositionTween;
class Sprite;
class UIDovPlayer;
struct DishBean;
struct MenuDefBean;
struct PomTaskAchievement;
struct RewardBean;
struct StorageDishBean;

// The picture comes from the first source that is set: the server's file, a dish, an achievement, a story, points for
// the magic store.
struct NotifyMessage_Data : Record {
  std::string content;
  Ref<PomTaskAchievement> achieveTask;
  Ref<DishBean> dishBean;
  Ref<MenuDefBean> def;
  Ref<StorageDishBean> storageBean;
  Ref<RewardBean> rewardBean;  // this and the next one have no effect
  bool useExcontent = false;
  int count = 0;  // points for the magic store
  bool isFromServer = false;
  std::string playerBin;          // an animation file ...
  int actionId = 0, frameId = 0;  // ... and a frame in it; -1: the first of the file
  std::string texpath;            // name of a story's picture
};

class NotifyMessage : public DialogBehaviour {
 public:
  NotifyMessage() { isPassing = true; }

  // ---- adding a banner
  static void showNotify(const Ref<DishBean>& bean, const std::string& content);
  static void showNotify(const Ref<MenuDefBean>& def, const std::string& content);
  static void showNotify(const Ref<StorageDishBean>& bean, const std::string& content);
  static void showNotify(const std::string& texpath, const std::string& content);
  static void showNotify(const std::string& playerBin, int actionId, int frameId, const std::string& excontent);
  static void showNotify(const Ref<RewardBean>& bean, bool useExcontent, const std::string& exContent);
  static void showAchieveNotify(const Ref<PomTaskAchievement>& achieveTask);
  static void showNotifyNoIcon(const std::string& content);
  static void showMagicStoreNotify(int count, const std::string& content);
  // For a player who is busy with something else. Adds one banner for each present.
  static void showPresents(const List<Ref<RewardBean>>& presents);

  // ---- the queue; it waits until the main screen has loaded
  // The server can send banners faster than they are shown. Then the oldest are dropped.
  static constexpr int MAX_WAITING = 50;
  static inline List<Ref<NotifyMessage_Data>> datas;
  static inline bool isShowing = false;
  static void addNotifyMessage(const Ref<NotifyMessage_Data>& data);
  static void showNotifyMessage();  // shows the next banner, if that is possible now
  static void clearNotifyMessage();

  void setData(const Ref<NotifyMessage_Data>& data);

  void covered(const DialogBehaviour& opened) override;  // moves above the opened dialog, and finds a new place there
  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  Ptr<Sprite> spriteBG;
  Ptr<Label> label_Content;
  Ptr<UIDovPlayer> player;
  Ptr<Picture> tex;
  Ptr<PositionTween> tweenPosition;

 private:
  struct Place {
    Vec2 offset;  // from the position to which the node slides
    float scale = 1;
    int widest = 530;
  };
  static std::vector<Place> listPlaces();
  static const std::vector<Place>& places();
  Vec2 sizeAt(const Place& place) const;
  Rect areaAt(const Place& place) const;
  void hangAt(const Place& place);
  void write(int widest);
  void moveOffTexts();
  void fadeBehindTopRow();

  bool showIcon(const NotifyMessage_Data& data);  // false if the data have no picture
  void showServerIcon(const NotifyMessage_Data& data);
  void showPicture(const std::string& name);
  void slide(float from, float to, float delay, void (NotifyMessage::*then)());
  void slideOut();
  void leave();
  void resetIsShowing();

  LookTimer lookTimer_;
  std::string text_;
  int textWidth_ = 0;  // width of the text in one line
  bool hasPicture_ = false;
  Place place_;
};

}  // namespace game
