#include "ui/core/base_loading.h"

#include "api/main_screen.h"
#include "api/restaurant.h"
#include "defs/rows/staff.h"
#include "text/ctu_tools.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/request_origin.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_help.h"

namespace game {

BaseLoading* BaseLoading::getInstance(int type, bool isGoBack) {
  if (type == TYPE_LOGIN) startLoginLoading();
  if (type == TYPE_VISIT) startVisitLoading();
  if (type == TYPE_Family) startFamilyLoading(isGoBack);
  if (type == TYPE_Fight) startFightLoading(isGoBack);
  return loading.get();
}

BaseLoading* BaseLoading::startLoginLoading() {
  guarded("loading screen", [] { startScreen("LoadingScene"); });
  if (canStart()) addChild(UIHelp::getTopRoot(), "LoadingScene")->add<BareLoading>();
  return loading.get();
}

BaseLoading* BaseLoading::startVisitLoading() { return startScreen("Visit/VisitLoading"); }
BaseLoading* BaseLoading::startFamilyLoading(bool isGoBack) {
  return startScreen("TavrFamily/FamilyLoading", isGoBack);
}
BaseLoading* BaseLoading::startFightLoading(bool isGoBack) { return startScreen("Fight/FightLoading", isGoBack); }

bool BaseLoading::canStart() { return !loading && !UIUntils::isCovering(); }

BaseLoading* BaseLoading::startScreen(const std::string& templateName, bool isGoBack) {
  RequestOrigin::makeAllStale();
  if (!canStart()) return loading.get();
  auto* screen = PrefabLoader::add<BaseLoading>(UIHelp::getTopRoot(), templateName);
  screen->setDepth(UIHelp::maxDepth + 1);
  screen->resetData();
  screen->isGoBack = isGoBack;
  return screen;
}

void BaseLoading::onCreate() {
  loading = this;
  panel = node->get<Panel>();
}

// ---- loading the player's restaurant

static constexpr int kLastStep = 100, kCookies = 8, kStepsPerCookie = 12;

void BareLoading::onFrame() {
  if (!RestaurantScene::exists()) return;
  guarded("loading screen", [&] { showProgress(); });
  if (loadProcess > 0) RestaurantScene::buildStep(loadProcess);
  if (loadProcess < kLastStep) {
    ++loadProcess;
    return;
  }
  UIHelp::destoryPanel(node.get());
  loading = nullptr;
  MainScreen::LoadingFinish();
}

static void showPicture(Picture* widget, const std::string& path) {
  widget->setTexture(TextureManager::loadImagePng(path));
  widget->pixelPerfect();
}

void Loading::onCreate() {
  BaseLoading::onCreate();
  showPicture(node->child<Picture>("Texture"), bgPath);
  label_Kind = node->child<Label>("Font/Label_Kind");
  label_CV = node->child<Label>("Font/Label_CV");
  label_Like = node->child<Label>("Font/Label_Like");
  label_Desc = node->child<Label>("Font/Label_Desc");
  tex_Name = node->child<Picture>("Font/Name");
  tex_Role = node->child<Picture>("Font/Role");
  loadProcent = node->child<Label>("Label_procent");
  for (int i = 0; i < kCookies; ++i) obj_Cookies.add(node->child("Loading/DLI" + std::to_string(i)));
  fitScreen();
  showProgress();
}

void Loading::onStart() { CTUTools::tofan(node.get()); }

void Loading::fitScreen() {
  const auto fit = [&](const char* part, AdaptiveType way) { AdaptiveUI::adjustAdapter(node->child(part), way); };
  fit("Texture", AdaptiveType::TYPE_BG);
  fit("Font", AdaptiveType::TYPE_LEFT);
  if (AdaptiveScreen::isFixHeight()) fit("proFor", AdaptiveType::TYPE_BG_WIDTH);
  if (!AdaptiveScreen::isFixWidth()) return;
  fit("proFor", AdaptiveType::TYPE_TOP);
  for (const char* low : {"Label_procent", "Label", "Ball", "Loading"}) fit(low, AdaptiveType::TYPE_DOWN);
}

// On a tall screen the girl's picture is enlarged with the screen's height, up to 1.15 times.
void Loading::fitGirl() {
  Node* girl = tex_Role->node.get();
  if (!AdaptiveScreen::isFixWidth()) return AdaptiveUI::adjustAdapter(girl, AdaptiveType::TYPE_RIGHT);
  AdaptiveUI::adjustAdapter(girl, AdaptiveType::TYPE_BR);
  girl->setScale(std::min(float(AdaptiveUI::UIScreenHeight) / 900, 1.15f));
}

void Loading::resetData() {
  BaseLoading::resetData();
  guarded("loading screen", [&] { introduceGirl(); });
}

void Loading::introduceGirl() {
  const Ref<StaffDefBean> girl = StaffDef::getRandomStaff();
  if (!girl) return;
  label_Kind->setText("(" + girl->品种 + ")");
  label_CV->setText("CV：" + girl->声优);
  label_Like->setText("喜好:" + girl->喜好);
  label_Desc->setText(girl->简介);
  namePath = "roledraw/" + girl->NamePIC;
  rolePath = "roledraw/" + girl->LoadingPIC;
  showPicture(tex_Name.get(), namePath);
  showPicture(tex_Role.get(), rolePath);
  label_Kind->node->setPosition({tex_Name->node->position().x + float(tex_Name->width() + 30), 230});
  fitGirl();
}

void Loading::showProgress() {
  loadProcent->setText(std::to_string(loadProcess) + "%");
  for (int i = 0; i < kCookies; ++i) obj_Cookies[i]->setActive(loadProcess > kStepsPerCookie * i);
}

void Loading::onDestroy() {
  for (const std::string& path : {bgPath, namePath, rolePath}) TextureManager::releaseTexture(path);
}

}  // namespace game
