/*
 * Trials of interface parts: playing GIFs, counting frames, timing a prefab, lists and touch
 * events. The GIF player has the longest path: a routine loads the file and collects its pictures,
 * FinishedGetTextureList records the result and sets the state to READY, and a second routine then
 * shows the pictures. The other trials mostly attach listeners or write to the log what happened.
 */
#include "devtools/trials/interface.h"

#include "common/logger.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/scene/clock.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "engine/web/web_request.h"
#include "text/lan.h"
#include "ui/blocks/resources/prefab_loader.h"

namespace game {

// ---- pictures

void giftest::onStart() { Logger::Log("Start"); }

// An address that starts with "http" is fetched as it stands, and anything else is taken as a path
// below the packaged files. `loading` stays true until the request fails or the last picture is in
// the list, so each way out after it is set must clear it.
Routine giftest::SetGifFromUrlCoroutine(std::string url, bool autoPlay) {
  Logger::Log("Start00");
  if (url.empty()) co_return Log::write(Log::error, "URL is nothing.");
  loading = true;
  const auto request = WebRequest::start(url.starts_with("http") ? url : "file:///" + Files::packaged + url);
  co_await done(request);
  if (!request->error().empty()) {
    loading = false;
    co_return Log::write(Log::error, "File load error.\n" + request->error());
  }

  int plays = 0;
  gifTexList.clear();
  for (const auto all = loadGif(request->bytes(), &plays); const Ref<MovingFrame>& frame : all) {
    frame->texture->setFilter(filterMode);
    frame->texture->setWrap(wrapMode);
    gifTexList.add(frame);
    if (outputDebugLog) Logger::Log(filled("picture {0} of {1}", gifTexList.size(), all.size()));
    // Waiting a frame after each picture spreads the work: 30 pictures then take at least 30
    // frames to be added.
    if (useCoroutineGetTexture) co_await frames(1);
  }
  // The size of the first picture stands for the whole GIF. Without pictures it is 0 by 0.
  const Ref<Texture> first = gifTexList.empty() ? nullptr : gifTexList[0]->texture;
  FinishedGetTextureList(plays, first ? first->width() : 0, first ? first->height() : 0, autoPlay);
}

void giftest::FinishedGetTextureList(int loop, int w, int h, bool autoPlay) {
  loading = false;
  loopCount = loop;
  width = w;
  height = h;
  // This must come before the start of GifLoopCoroutine, which gives up in any other state.
  state = READY;
  if (rotateOnLoading) node->setRotation({});
  if (autoPlay) start(this, GifLoopCoroutine());
}

Routine giftest::GifLoopCoroutine() {
  if (state != READY) co_return Log::write(Log::warning, "State is not READY.");
  // An empty list must be refused here: with a loopCount of 0 or less, the loops below would never
  // end and never reach a wait.
  if (!targetRenderer || gifTexList.empty())
    co_return Log::write(Log::error, "TargetRenderer or GIF texture is nothing.");
  state = PLAYING;
  const auto pictures = gifTexList.copy();  // another file may be loaded meanwhile
  // A loopCount of 3 gives three passes, and 0 or less repeats without end. The count is read anew
  // before each pass, unlike the pictures, which are a copy.
  for (int pass = 0; loopCount <= 0 || pass < loopCount; ++pass)
    for (const Ref<MovingFrame>& frame : pictures) {
      targetRenderer->setTexture(frame->texture);
      targetRenderer->pixelPerfect();
      co_await seconds(frame->delay);
      while (pauseAnimation) co_await frames(1);
    }
}

void showfps::onFrame() {
  mDelta += Clock::frameTime();
  ++mFPS;
  // The count covers the first whole number of frames that lasts longer than a second. With frames
  // of 0.3 seconds, the fourth reaches 1.2 and the label shows 4. The rest of 0.2 is dropped, not
  // carried over.
  if (mDelta <= 1) return;
  node->get<Label>()->setText(std::to_string(mFPS));
  mFPS = 0;
  mDelta = 0;
}

void TestLoading::onStart() {
  // Only getPrefab lies between the two readings of the clock, so the player set up below doesn't
  // count in the logged time.
  const int64_t began = Clock::now();
  PrefabLoader::getPrefab("Staff/Staff");
  Logger::Log("=================" + std::to_string(Clock::now() - began));
  play = node->get<UIDovPlayer2>();
  play->player = make<DovPlayerr>(node.get());
  play->player->init("Icon_Chair", true, false, true);  // files of furniture have larger numbers for counting images
  play->setFrame(2);
}

// ---- lists

void TestItem::onCreate() {
  label_ID = node->child<Label>("Label");
  touch(node.get()).click.add(this, &TestItem::onEvent_Remove);
}

// The buttons are found by name, so these strings must match the nodes of the scene.
void TestInterfaceH::onCreate() {
  item = node->child("Item");
  touch(node->child("Button_flush")).click.add(this, &TestInterfaceH::onEvent_flush);
  touch(node->child("Button_top")).click.add(this, &TestInterfaceH::onEvent_top);
  touch(node->child("Button_di")).click.add(this, &TestInterfaceH::onEvent_bottom);
  touch(node->child("Button_add")).click.add(this, &TestInterfaceH::onEvent_AddData);
}

void scrolltest::buttest() {
  Logger::Log("buttest");
  scroll->scroll(1);
}

// ---- fingers

static std::string asText(bool truth) { return truth ? "True" : "False"; }

void AniTest::onCreate() {
  touch(node.get()).press.add(this, &AniTest::pressed);
  touch(node.get()).drag.add(this, [this](Node*, Vec2) { dragged_ = true; });
}

// The drag listener only sets a flag. The end of a drag is therefore noticed here, at the next
// press event, and "OnEndDrag" follows "OnPointerUp" in the log.
void AniTest::pressed(Node*, bool down) {
  Logger::Log(down ? "OnPointerDown" : "OnPointerUp");
  if (dragged_) {
    dragged_ = false;
    Logger::Log("OnEndDrag");
  }
}

void presstest::onStart() { touch(node.get()).press.add(this, &presstest::OnPress); }

void presstest::OnPress(Node*, bool isPressed) {
  Logger::Log(filled("OnPress==={0}  {1} {2}", int(Input::fingers().size()), asText(isPressed), node->name));
}

// The first button has two click listeners and one for presses, so the log shows the order in
// which they are called. The second has one click listener, for comparison.
void zishutest::onStart() {
  touch(but1.get()).click.add(this, [](Node*) { Logger::Log("but1.onClick"); });
  touch(but2.get()).click.add(this, [](Node*) { Logger::Log("but2.onClick"); });
  touch(but1.get()).press.add(this, [](Node*, bool down) { Logger::Log("otbutpress" + asText(down)); });
  touch(but1.get()).click.add(this, [](Node*) { Logger::Log("otbutclick"); });
}

}  // namespace game
