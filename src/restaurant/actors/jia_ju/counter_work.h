// The part-time work (dagong) of friends' girls at a take-out counter. A counter can have several work records. It
// shows the first one: with a bubble, and with the girl while she is at work.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

class ImgNode;
class JiaJu;
class Label;
class PaintNode;
class Picture;
struct Avatar;
struct PomWork;

class CounterWork : public Part {
 public:
  enum State { hidden = -1, offered, appliedFor, atWork, done };  // what the bubble says

  explicit CounterWork(JiaJu& counter) : counter(counter) {}
  void createBubbleOfWork();
  void stepWork();  // called in every tick

  // Whether the girl's two hours are over, or the offer has had no answer for a day.
  static bool hasRunOut(const PomWork& work);

  // ---- the records
  void addWork(const Ref<PomWork>& work);
  void nextdagongbean();  // removes the first record and shows the next one
  void removedagongbean(const Ref<PomWork>& work);
  void clearWork();
  List<Ref<PomWork>> dagongbean;

  // ---- what is shown
  // Shows the present state of the work, with the picture of the player who sent the girl.
  void showWork(const Ref<PomWork>& work);
  void hideWork();
  void setdagongpao(bool shown, int state, const Ref<Avatar>& avatar, bool iconvisible);
  int dagongsta = 0;                                          // a `State`
  Ptr<PaintNode> dagongpaopaintnode, dagongpaopaintnodeqian;  // qian, "front": the icon in the bubble
  Ptr<Picture> dagongicon;
  Ptr<ImgNode> dagongimg;
  Ptr<Label> dagonglabel;

 private:
  void setdagongren(const Ref<PomWork>& work);  // dresses the girl at the counter
  void dropWorkOfAVisit(const PomWork& work);

  JiaJu& counter;
};

}  // namespace game
