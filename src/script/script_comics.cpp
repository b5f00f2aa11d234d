#include "engine/script/script.h"
#include "resources/ct_global.h"
#include "resources/res_manager.h"
#include "script/fades.h"
#include "script/script_manager.h"

namespace game {

static constexpr int kBoardItemDepth = 30;
static constexpr float kFadeIn = 2.5f;

static Vec3 middleOfPanel(const Picture& panel, int left, int top) {
  return Vec3(float(left + panel.width() / 2 - CTGlobal::scrWidth / 2),
              float(CTGlobal::scrHeight / 2 - top - panel.height() / 2));
}

static Picture& showInItsSize(Node* panel, const Ref<Texture>& texture) {
  Picture& picture = *panel->get<Picture>();
  picture.setTexture(texture);
  if (texture) picture.pixelPerfect();
  return picture;
}

Node* ScriptManager::addToBoard(const std::string& prefab, PageTap tap, List<Ptr<Node>>& list) {
  pictureLine_ = lua ? lua->place() : "";
  if (!manhuaban->texture()) manhuaban->setTexture(Texture::black());
  manhuaban->node->setActive(true);
  mhbut->setActive(true);
  mhbutkind = tap;
  Node* item = ResManager::getGameObject("allpre", prefab);
  item->setParent(manhuaban->node.get());
  item->setScale(1);
  item->get<Widget>()->setDepth(kBoardItemDepth);
  list.add(item);
  return item;
}

// ---- filling a page

void ScriptManager::addSGMH(const std::string& name, int x, int y) {
  ++nowmhindex;
  const std::string path = "luares/" + name + ".png";
  Node* panel = addToBoard("umodtex", hurriesPanel, mhlist);
  panel->setPosition(middleOfPanel(showInItsSize(panel, found(ResManager::getTex11(path), path)), x, y));
  mhendx = int(panel->position().x);
  mhendy = int(panel->position().y);
  fade(panel, {0, 1, kFadeIn}, [this] { panelEntered(nowmhindex + 1 == nowmhtotal); });
}

void ScriptManager::addSGMH2(const std::string& name, int panelX, int panelY, int x, int y, int nowindex,
                             int totalindex, float delay, int sleeptime) {
  nowmhindex = nowindex;
  nowmhtotal = totalindex;
  const std::string path = "luares/" + name + ".jpg", maskPath = "luares/" + name + "m.jpg";
  Node* panel = addToBoard("umodtex", hurriesPanel, mhlist);
  Picture& picture = showInItsSize(panel, found(ResManager::getTexJPG(path), path));
  const auto cutOut = make<Look>();
  cutOut->shader = "myshader/mengban";
  cutOut->mask = found(ResManager::getTexJPG(maskPath), maskPath);
  picture.setLook(cutOut);
  picture.setDepth(totalindex - nowindex + kBoardItemDepth);

  const Vec3 rest = middleOfPanel(picture, x, y);
  mhendx = int(rest.x);
  mhendy = int(rest.y);
  panel->setPosition(middleOfPanel(picture, panelX, panelY));
  tween<PositionTween>(panel, delay, rest)->delay = Fade::kUsualDelay;
  fade(panel, {0, 1, delay});
  // Serves as a timer that a tap stops together with the other tweens.
  auto* hold = tween<ScaleTween>(panel, float(sleeptime) / 1000, Vec3(1, 1, 1));
  hold->delay = delay + Fade::kUsualDelay;
  hold->finished.add(this, [this] { panelEntered(nowmhindex + 1 == nowmhtotal); });
}

void ScriptManager::addStoryItem(const std::string& name, int index, int total) {
  constexpr int lineHeight = 80, letterSize = 44;
  nowjqindex = index;
  nowjqtotal = total;
  Node* line = addToBoard("ulabel", hurriesLine, jqlist);
  auto* words = line->get<Label>();
  words->setText(name);
  words->setFontSize(letterSize);
  words->setColour({});
  line->setPosition({0, float(total * lineHeight / 2 - index * lineHeight)});
  fade(line, {0, 1, kFadeIn, index == 0 ? 1 : Fade::kUsualDelay}, [=, this] { panelEntered(index + 1 == total); });
}

void ScriptManager::panelEntered(bool isLast) {
  if (!isLast) {
    mhbut->setActive(false);
    return continuescript();
  }
  jqcontinue->node->setActive(true);
  fade(jqcontinue->node.get(), {1, 0})->repeat = Repeat::pingPong;
  mhbutkind = turnsPage;
}

// Ends the entrance of the newest item. This is the last one in the list, whatever number the script gave it.
static Node* settleNewest(const List<Ptr<Node>>& list) {
  Node* newest = list.last().get();
  stopTweens(newest);
  newest->get<Widget>()->setAlpha(1);
  return newest;
}

void ScriptManager::tapPage(Node*) {
  switch (mhbutkind) {
    case hurriesPanel:
      settleNewest(mhlist)->setPosition(Vec3(float(mhendx), float(mhendy)));
      return panelEntered(nowmhindex + 1 == nowmhtotal);
    case hurriesLine: settleNewest(jqlist); return panelEntered(nowjqindex + 1 == nowjqtotal);
    case endsHighlight: hideLock(); [[fallthrough]];
    case turnsPage: mhbut->setActive(false); return continuescript();
    default: return;
  }
}

// ---- emptying it

static void destroyAll(List<Ptr<Node>>& list) {
  for (const Ptr<Node>& item : list) destroy(item.get());
  list.clear();
}

void ScriptManager::endSGMH() {
  nowmhindex = -1;
  nowmhtotal = kPanelsOfAPage;
  endPage(mhlist);
}

void ScriptManager::endStoryItem() { endPage(jqlist); }

void ScriptManager::endPage(List<Ptr<Node>> list) {
  // Nothing fades on a hidden board, so no fade would continue the script.
  if (!manhuaban->node->active()) return sleep(kAfterNothing);
  for (const Ptr<Node>& item : list) fade(item.get(), {1, 0});
  jqcontinue->node->setActive(true);
  fade(jqcontinue->node.get(), {1, 0}, [this, list]() mutable {
    destroyAll(list);
    jqcontinue->node->setActive(false);
    continuescript();
  });
}

void ScriptManager::clearBoard() {
  destroyAll(mhlist);
  destroyAll(jqlist);
  nowmhindex = -1;
  nowmhtotal = kPanelsOfAPage;
  stopTweens(jqcontinue->node.get());
  for (const Ptr<Node>& part : {jqcontinue->node, manhuaban->node, mhbut}) part->setActive(false);
}

}  // namespace game
