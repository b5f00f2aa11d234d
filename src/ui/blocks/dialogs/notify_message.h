// The banner that slides down from the top edge and tells what happened by itself. One at a time, four seconds each. It
// hangs where it covers nothing that is being read.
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

// The first source that is set gives the picture: the server's file, a dish, an achievement, a story, magic points.
struct NotifyMessage_Data : Record {
  std::string content;
  Ref<PomTaskAchievement> achieveTask;
  Ref<DishBean> dishBean;
  Ref<MenuDefBean> def;
  Ref<StorageDishBean> storageBean;
  Ref<RewardBean> rewardBean;  // this and the next are only carried along
  bool useExcontent = false;
  int count = 0;  // points for the magic store
  bool isFromServer = false;
  std::string playerBin;          // an animation file ...
  int actionId = 0, frameId = 0;  // ... and its picture; -1 for none
  std::string texpath;            // a story's picture
};

class NotifyMessage : public DialogBehaviour {
 public:
  NotifyMessage() { isPassing = true; }

  // ---- asking for one
  static void showNotify(const Ref<DishBean>& bean, const std::string& content);
  static void showNotify(const Ref<MenuDefBean>& def, const std::string& content);
  static void showNotify(const Ref<StorageDishBean>& bean, const std::string& content);
  static void showNotify(const std::string& texpath, const std::string& content);
  static void showNotify(const std::string& playerBin, int actionId, int frameId, const std::string& excontent);
  static void showNotify(const Ref<RewardBean>& bean, bool useExcontent, const std::string& exContent);
  static void showAchieveNotify(const Ref<PomTaskAchievement>& achieveTask);
  static void showNotifyNoIcon(const std::string& content);
  static void showMagicStoreNotify(int count, const std::string& content);
  static void showPresents(const List<Ref<RewardBean>>& presents);  // for who is busy with something else; one by one

  // ---- the queue; it waits for the main screen
  static constexpr int MAX_WAITING = 50;  // the server can send them faster than they go: then the oldest give way
  static inline List<Ref<NotifyMessage_Data>> datas;
  static inline bool isShowing = false;
  static void addNotifyMessage(const Ref<NotifyMessage_Data>& data);
  static void showNotifyMessage();  // the next one, if it may come
  static void clearNotifyMessage();

  void setData(const Ref<NotifyMessage_Data>& data);

  void covered(const DialogBehaviour& opened) override;  // it rises, and finds a new place there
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
    Vec2 offset;  // from where its node slides to
    float scale = 1;
    int widest = 530;
  };
  static const std::vector<Place>& places();
  Vec2 sizeAt(const Place& place) const;
  Rect areaAt(const Place& place) const;
  void hangAt(const Place& place);
  void write(int widest);
  void giveWayToTexts();
  void fadeBehindTopRow();

  bool showIcon(const NotifyMessage_Data& data);  // false if it names none
  void showServerIcon(const NotifyMessage_Data& data);
  void showPicture(const std::string& name);
  void slide(float from, float to, float delay, void (NotifyMessage::*then)());
  void slideOut();
  void leave();
  void giveWay();

  Glances glances_;
  std::string words_;
  int wordsWide_ = 0;  // in one line
  bool hasPicture_ = false;
  Place place_;
};

}  // namespace game
