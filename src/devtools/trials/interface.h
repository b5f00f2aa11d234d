// Trials of lists, moving pictures and touch events. Most write what happens to the log.
#pragma once
#include "anim/dov/dov_nodes.h"
#include "engine/text/label.h"
#include "engine/touch/pages.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// ---- pictures

class giftest : public Component {
 public:
  enum STATE { NONE, LOADING, READY, PLAYING, PAUSE };

  Routine SetGifFromUrlCoroutine(std::string url, bool autoPlay);  // an address, or a packaged file
  void FinishedGetTextureList(int loop, int w, int h, bool autoPlay);
  Routine GifLoopCoroutine();
  void playSample() { start(this, SetGifFromUrlCoroutine("Textures/beating.gif", true)); }

  void onStart() override;

  bool loading = false;
  List<Ref<MovingFrame>> gifTexList;
  bool useCoroutineGetTexture = false;  // whether each frame prepares only one picture
  Texture::Filter filterMode = Texture::linear;
  Texture::Wrap wrapMode = Texture::clamp;
  bool outputDebugLog = false;
  int loopCount = 0;  // 0 for endless
  int width = 0, height = 0;
  STATE state = NONE;
  bool rotateOnLoading = false;  // if the node is turned while it loads, it becomes upright again
  Ptr<Picture> targetRenderer;
  bool pauseAnimation = false;
};

class showfps : public Component {
 public:
  void changcolor() { node->get<Label>()->setColour({0, 0, 0, 1}); }  // for scripts
  void onFrame() override;

  float mDelta = 0;
  int mFPS = 0;
};

// Measures how long the largest template takes to load.
class TestLoading : public Component {
 public:
  void onStart() override;

  Ptr<UIDovPlayer2> play;
};

// ---- lists

struct TestData : GridItem_Data {};

class TestItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override { label_ID->setText(std::to_string(data->id)); }
  void onEvent_Remove(Node*) {}
  void onCreate() override;

  Ptr<Label> label_ID;
};

class TestInterface : public Component {
 public:
  static inline Ptr<TestInterface> instance;
  void onCreate() override { instance = this; }

  Ptr<Node> item;
  Ptr<GridAdapter> gridAttach;
  Array<Ptr<UIDovPlayer2>> player;
};

// Four buttons without an effect, for patches to replace.
class TestInterfaceH : public Component {
 public:
  void onEvent_flush(Node*) {}
  void onEvent_top(Node*) {}
  void onEvent_bottom(Node*) {}
  void onEvent_AddData(Node*) {}
  void onCreate() override;

  Ptr<Node> item;
};

class UITest : public Component {
 public:
  bool isNetOffic = true;
};

class scrolltest : public Component {
 public:
  void buttest();

  Ptr<ScrollView> scroll;
  Ptr<WrapContent> wrap;
};

// ---- fingers

class AniTest : public Component {
 public:
  void onCreate() override;

 private:
  void pressed(Node*, bool down);

  bool dragged_ = false;
};

class presstest : public Component {
 public:
  void OnPress(Node*, bool isPressed);
  void onStart() override;
};

// tou: through. The nodes below get the touch as well.
class toutest : public Component {
 public:
  void onStart() override { node->get<Widget>()->setTouchContinue(true); }
};

// Logs the order of a button's events.
class zishutest : public Component {
 public:
  void onStart() override;

  Ptr<Node> but1, but2;
};

}  // namespace game
