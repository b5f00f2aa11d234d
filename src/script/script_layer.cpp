#include "api/restaurant.h"
#include "api/staff_room.h"
#include "common/logger.h"
#include "defs/rows/stories.h"
#include "device/sound_eventer.h"
#include "engine/draw/camera.h"
#include "engine/draw/window.h"
#include "engine/script/script.h"
#include "engine/text/typewriter.h"
#include "engine/touch/input.h"
#include "engine/touch/scroll_view.h"
#include "engine/touch/touch.h"
#include "model/girls/staff_bean.h"
#include "resources/ct_global.h"
#include "script/lessons/pointing.h"
#include "script/script_manager.h"
#include "script/story_requests.h"
#include "staff/figure/layer_node_new.h"
#include "text/ctu_tools.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kLayerDepth = 2'102'000;  // above every dialog
static constexpr int kOverlayDepth = 9;        // above a girl's room
static constexpr int kLettersPerSecond = 20;

// ---- set-up

void ScriptManager::init(Node* mapManager) {
  current = this;
  node->setParent(mapManager);
  node->setPosition({});
  node->setScale(1);
  node->get<Panel>()->setDepth(kLayerDepth);
}

void ScriptManager::onCreate() {
  constexpr int speakerStyle = 1, buttonStyle = 3, buttonSize = 30;
  CTUTools::tofan(node.get());
  UIUntils::setLabelEffect(namelabel.get(), speakerStyle);
  for (const Ptr<Node>& button : {huifangbut, autobut, xbut})
    UIUntils::setLabelEffect(button->child<Label>("Label"), buttonStyle, buttonSize);
  wireControls();
  buildOverlay();
  fitScreen();
  tsposbackup = tslabeldi->position();
  for (const Ptr<Node>& part : {bg, tmbg, dhbut, labeldi, jumpbut, wendapanel, jqcontinue->node, huifangpanel})
    part->setActive(false);
}

void ScriptManager::wireControls() {
  const auto onClick = [this](const Ptr<Node>& button, void (ScriptManager::*handler)(Node*)) {
    touch(button.get()).click.add(this, handler);
  };
  SoundEventer::add_But_ClickSound(jumpbut.get());
  onClick(jumpbut, &ScriptManager::askToSkip);
  onClick(mhbut, &ScriptManager::tapPage);
  onClick(cgbut, &ScriptManager::onclickcg);
  onClick(dhbut, &ScriptManager::nextLine);
  onClick(autobut, &ScriptManager::toggleAuto);
  onClick(huifangbut, &ScriptManager::openReplay);
  onClick(huifangdibut, &ScriptManager::closeReplay);
  onClick(xbut, &ScriptManager::toggleBox);
  onClick(noxbut, &ScriptManager::toggleBox);
  for (const Ptr<Node>& answer : huidanode) {
    SoundEventer::add_But_ClickSound(answer.get());
    onClick(answer, &ScriptManager::onclickhuida);
  }
  auto* typewriter = label->node->get<Typewriter>();
  typewriter->speed = kLettersPerSecond;
  typewriter->finished.add(this, &ScriptManager::lineTyped);
  wireLessonControls();
}

void ScriptManager::buildOverlay() {
  otherroot = npcfacelayer->addotherroot();
  otherroot->setPosition({-otherroot->position().x, otherroot->position().y});
  otherroot->all<Camera>(true).at(0)->depth = kOverlayDepth;
  otherroot->get<Panel>()->setDepth(kOverlayDepth);

  List<Ptr<Node>> parts = {labeldi,  tslabeldi,    mengban->node, manhuaban->node, dhbut, otbut,
                           mhbut,    jumpbut,      cgbut,         noxbut,          tmbg,  shurukuangroot,
                           quannode, zhishizhitou, huifangpanel,  wendapanel};
  for (const Ptr<Node>& mask : heikuang) parts.add(mask);
  for (const Ptr<Node>& part : parts) {
    part->setParent(otherroot.get());
    part->setScale(1);
  }
}

void ScriptManager::fitScreen() {
  const auto grow = [this] {
    const float wider = float(CTGlobal::realWidth) / CTGlobal::scrWidth;
    mengban->node->setScale(wider);
    bgtex->node->setScale(wider);  // the transition `cut` doesn't set the scale
    cgtex->node->setScale(wider);
    huiyi->node->setScale({wider, 1, 1});
    npcfacelayer->node->setScale(float(CTGlobal::realHeight) / CTGlobal::scrHeight);
  };
  grow();
  Window::sizeFollowed.add(this, grow);
  if (AdaptiveScreen::isFixWidth()) {
    AdaptiveUI::adjustAdapter(mengban->node.get(), AdaptiveType::TYPE_BG);
    AdaptiveUI::adjustAdapter(huiyi->node.get(), AdaptiveType::TYPE_BG);
  }
  AdaptiveUI::adjustAdapter(labeldi.get(), AdaptiveType::TYPE_DOWN);
  AdaptiveUI::adjustAdapter(jumpbut.get(), AdaptiveType::TYPE_TR);
  AdaptiveUI::adjustAdapter(huiyi->node.get(), AdaptiveType::TYPE_IMG_WIDTH);
}

// ---- a frame

void ScriptManager::onFrame() {
  constexpr int lastStepWithoutSkip = 9;  // the player must have entered a name
  const int pause = std::exchange(releaseDue_, 0);
  if (pause && thread) release(pause);
  if (smallteachflag) watchTarget();
  if (actionrunflag) checkAction();
  if (quannode->active() && tslabeldi->active() && lookTimer_.isDue()) placePaper(*this);
  if (responselaileflag) {
    responselaileflag = false;
    sleep(kAutoPause);
  }
  if (lua && !thread) afterScript();
  traceTouches();
  stepSwirl();
  placeStranger();
  if (teachflag) jumpbut->setActive(teachstep > lastStepWithoutSkip);
  if (!jumpflag) jumpbut->setActive(false);
}

// Logs where the screen is touched, for authors of lessons who need a position.
void ScriptManager::traceTouches() const {
  if (!thread) return;
  const auto written = [](Vec2 point) { return std::to_string(int(point.x)) + "," + std::to_string(int(point.y)); };
  for (const Finger& finger : Input::fingers()) {
    if (!finger.downNow) continue;
    const Vec2 world = Touch::toWorld(finger.position);
    Logger::Log("touch at " + written(finger.position) + ", world " + written(world) + ", layer " +
                written(node->toLocal(world)));
  }
}

static void reportStaffStory(const Ref<StaffStoryLockBean>& story, bool withReward, bool pictureWasShown) {
  if (story->lookoverflag && story->lingleflag) return;
  const auto answered = [](int code) {
    Logger::Log(code == Callback::SUCCESS ? "成功2" : "faild2");
    if (code == Callback::SUCCESS) StaffRoom::refreshlist();
  };
  NetSender::sendStaffStoryState(answered, story, withReward);
  if (pictureWasShown) return;
  if (const auto picture = firstRow(Staff_CGDef::datas, [&](auto& row) { return row.StoryID == story->def->ID; }))
    NotifyMessage::showNotify(picture->ResourceName + "_icon", "新图鉴解锁");
}

void ScriptManager::afterScript() {
  Logger::Log("----------------luadisposebegin");
  closeState();
  Logger::Log("----------------luadisposeend");
  const auto story = std::exchange(sslbean, nullptr);
  if (story) reportStaffStory(story, bool(reward), cgtanflag);
  if (taskscriptflag) {
    taskscriptflag = false;
    UIHelp::showNewFriend();
  }
  Logger::Log("----------------luadisposeend0");
  const auto next = std::exchange(startNext_, {});
  if (next) next();
}

// ---- the end of a script and of the layer

void ScriptManager::closeState() {
  if (lua) {
    const auto ended = std::exchange(lua, nullptr);
    ended->dispose();
  }
  thread = false;
}

void ScriptManager::clear() {
  if (lua) hideOverlay();
  closeState();
  teachpauseflag = scriptrunflag = teachflag = smallteachflag = taskscriptflag = false;
  waitingresponse = nullptr;
  sslbean = nullptr;
  startNext_ = {};
}

void ScriptManager::onDestroy() {
  // Clears these flags, or else the next scene would wait for a script that no longer exists.
  if (thread) teachpauseflag = scriptrunflag = smallteachflag = false;
  closeState();
  if (otherroot) destroy(otherroot.get());
}

}  // namespace game
