#include "staff/recruitment/entrance.h"

#include "api/recruitment.h"
#include "api/settings.h"
#include "api/story.h"
#include "api/teaching.h"
#include "common/installation.h"
#include "defs/numbers/statics.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "defs/rules/visiting_girls.h"
#include "device/music_player.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "engine/host/resources.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/girls/staff_bean.h"
#include "requests/at_logout.h"
#include "resources/res_manager.h"
#include "staff/recruitment/draw_results.h"
#include "staff/recruitment/summoning.h"
#include "text/names/staff.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/blocks/speech/speech.h"
#include "ui/core/refresh_pace.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

static const std::string kEntrancePictures = "NUI/StaffRecurit/";

static void showAtOwnSize(const Ptr<Picture>& picture, const Ref<Texture>& texture) {
  picture->setTexture(texture);
  picture->pixelPerfect();
}

static Wait endOf(Tween* running) {
  return until([tween = Ptr<Tween>(running)] { return !tween->enabled(); });
}

// Starts a tween of the template, which doesn't start by itself.
static Tween* playFromStart(Tween* tween) {
  tween->reset();
  tween->play();
  return tween;
}

// ---- the queue of entrances

static const AtLogout forgetEntrances([] { UIHelp::staffAniBufs.clear(); });

bool StaffRecruitStaffAnimationData::isBeingRevealed() const {
  return isDrawOnShow() || StaffRecruitStaffAnimation::getInstance();
}

void StaffRecruitStaffAnimationData::open() {
  if (!UIHelp::staffAniBufs.remove(Ref(this))) return RewardDialogLoopDat::open();
  UIHelp::showStaffRecruitStaffAnimation(Ref(this));  // this entrance was still waiting in the queue
  setDialogBehaviour(StaffRecruitStaffAnimation::getInstance());
}

void UIHelp::showStaffRecruitStaffAnimation(const Ref<StaffBean>& staff, callbackInt callInt, bool isByPiece,
                                            const Ref<Record>& bean) {
  if (staff->getDef()->Rare == StaffRareDef::STAFF_RARE_N) return;
  const auto waiting = make<StaffRecruitStaffAnimationData>();
  waiting->staff = staff;
  waiting->callInt = std::move(callInt);
  waiting->isByPiece = isByPiece;
  waiting->bean = bean;
  waiting->rewardList.add(make<RewardBean>(Statics::TYPE_STAFF, staff->getId(), 1));
  staffAniBufs.add(waiting);
  showRemainStaffAniBufs();
  // The dialog pool names the girl later if her entrance can't open. With `bean` that isn't needed: the results of the
  // draw, or the dialog with all rewards, name her, too.
  if (!bean) DialogPool::addDialog(waiting);
}

static bool isOfOpenDraw(const StaffRecruitStaffAnimationData& waiting) {
  const auto* results = StaffRecruitShowInteface::getInstance();
  return results && results->listBean.contains(waiting.bean);
}

// No entrance opens while a lesson runs: the lesson's hand makes the player tap, and that tap would only close the
// entrance. During a draw only those of its own cards open.
void UIHelp::showRemainStaffAniBufs() {
  if (StaffRecruitStaffAnimation::getInstance() || Story::isLessonRunning()) return;
  const auto next = firstRow(staffAniBufs, [](auto& waiting) { return !isDrawOnShow() || isOfOpenDraw(waiting); });
  if (!next) return;
  staffAniBufs.remove(next);
  showStaffRecruitStaffAnimation(next);
}

void UIHelp::showStaffRecruitStaffAnimation(const Ref<StaffRecruitStaffAnimationData>& data) {
  const ReplyScope apart;  // opens the entrance even if a stale reply is being handled
  auto* entrance = open<StaffRecruitStaffAnimation>("Staff/StaffRecruitStaffAnimation");
  entrance->poolEntry = data;
  entrance->setStaff(data->staff, data->callInt, data->isByPiece, data->bean);
  if (auto* panel = entrance->node->get<Panel>()) panel->setDepth(panel->depth() + 10);
}

// ---- preparing the screen

void StaffRecruitStaffAnimation::onCreate() {
  instance = this;
  setClickOutZoneClose(false);
  findParts();
  tbg->setTexture(load<Texture>(kEntrancePictures + "bottom2"));
  logoPath = PellixStatic::bgRoot + "logo.png";
  showAtOwnSize(uiLogo, TextureManager::loadImagePng(logoPath));
  fitScreen();
  uiLogo->node->setActive(false);
  label_pieceTip->node->setActive(false);
  touch(uiBg->node.get()).click.add(this, &StaffRecruitStaffAnimation::tapped);
}

void StaffRecruitStaffAnimation::findParts() {
  uiBg = node->child<Picture>("Texture");
  obj_Info = node->child("Info");
  tbg = obj_Info->child<Picture>("bg");
  tex_Name = node->child<Picture>("Name");
  tex_Rare = node->child<Picture>("Rare");
  obj_Star = node->child("Star");
  uiLogo = node->child<Picture>("Logo");
  tween_Body = node->child<PositionTween>("Staff");
  tex_Body0 = node->child<Picture>("Staff/Texture");
  tex_BodyShadow = node->child<Picture>("Staff/TextureShadow");
  obj_Word = node->child("Word");
  label_Word = obj_Word->child<Label>("Label");
  obj_Light = node->child("Light");
  label_pieceTip = node->child<Label>("PieceLabel");
}

void StaffRecruitStaffAnimation::fitScreen() {
  AdaptiveUI::adjustAdapter(uiBg->node.get(), AdaptiveType::TYPE_BG_KEEPRATIO);
  AdaptiveUI::adjustAdapter(uiLogo->node.get(), AdaptiveType::TYPE_TL);
  if (!AdaptiveScreen::isFixHeight()) return AdaptiveUI::adjustAdapter(tbg->node.get(), AdaptiveType::TYPE_IMG_HEIGHT);
  for (const Ptr<Node>& part : {obj_Info, tex_Name->node, tex_Rare->node, obj_Star, obj_Word, label_pieceTip->node})
    AdaptiveUI::adjustAdapter(part.get(), AdaptiveType::TYPE_LEFT);
}

void StaffRecruitStaffAnimation::setStaff(const Ref<StaffBean>& girl, callbackInt whenSeen, bool byPiece,
                                          const Ref<Record>& entry) {
  constexpr float kUsualHeight = 900, kLargestOnTablets = 1.15f;
  staff = girl;
  callInt = std::move(whenSeen);
  isByPiece = byPiece;
  cardBean = entry;
  dialogBean = Staff_DialogDef::getRecuritWord(staff->getId());
  if (dialogBean) soundName = dialogBean->DialogueVoice;

  showAtOwnSize(tex_Name, ResManager::getTex11(PellixStatic::roleRoot + staff->getDef()->NamePIC));
  const Ref<Texture> body = ResManager::getTex11(PellixStatic::roleRoot + staff->getDef()->SummonPIC);
  for (const Ptr<Picture>& picture : {tex_Body0, tex_BodyShadow}) {
    showAtOwnSize(picture, body);
    if (!AdaptiveScreen::isFixWidth()) continue;
    AdaptiveUI::adjustAdapter(picture->node.get(), AdaptiveType::TYPE_DOWN);
    picture->node->setScale(std::min(float(AdaptiveUI::UIScreenHeight) / kUsualHeight, kLargestOnTablets));
  }
}

int StaffRecruitStaffAnimation::rarity() const { return staff->getDef()->Rare; }

// ---- the show

void StaffRecruitStaffAnimation::onStart() {
  if (const auto music = MusicPlayer::getInstance()) {
    volume = music->getVolume();
    music->setVolume(volume / 2);
  }
  const bool isPlain = rarity() == StaffRareDef::STAFF_RARE_N;
  SoundEventer::play(isPlain ? SoundEventer::snd_roll_normal : SoundEventer::snd_roll_sp_staff);
  showBackground();
  obj_Star->setActive(false);
  start(this, bringGirl());
  start(this, bringBand());
  for (Tween* tween : tex_Name->node->all<Tween>()) playFromStart(tween);
  start(this, bringBadge());
}

void StaffRecruitStaffAnimation::showBackground() {
  bgPath = PellixStatic::bgRoot + (rarity() >= StaffRareDef::STAFF_RARE_SSR ? "di2.jpg" : "di.jpg");
  showAtOwnSize(uiBg, TextureManager::loadImageJpg(bgPath));
  uiBg->node->setScale(1);  // adjustAdapter() multiplies the scale, so it has to start from 1
  AdaptiveUI::adjustAdapter(uiBg->node.get(), AdaptiveType::TYPE_BG);
}

Routine StaffRecruitStaffAnimation::bringGirl() {
  co_await endOf(playFromStart(tween_Body.get()));
  co_await endOf(tween<PositionTween>(tween_Body->node.get(), 0.7f, Vec3{360, 0}));
  if (auto* shards = dynamic_cast<RewardBean*>(cardBean.get()); isByPiece && shards) {
    label_pieceTip->node->setActive(true);
    label_pieceTip->setText(textOf(StaffText::becomesPieces) + "x" + std::to_string(shards->getSum()));
  }
  for (Tween* tween : tex_BodyShadow->node->all<Tween>()) playFromStart(tween);
  obj_Light->setActive(true);
  co_await endOf(tween<ScaleTween>(obj_Light.get(), 0.15f, Vec3{3, 3, 3}));
  tween<ScaleTween>(obj_Light.get(), 0.1f, Vec3{2, 2, 2});
}

Routine StaffRecruitStaffAnimation::bringBand() {
  co_await endOf(playFromStart(obj_Info->get<PositionTween>()));
  tween<PositionTween>(obj_Info.get(), 1, Vec3{float(-AdaptiveUI::pixel_OffsetX), 0});
}

Routine StaffRecruitStaffAnimation::bringBadge() {
  const std::string edition = PellixStatic::isSarftVerstion ? "PSR" : "R";
  showAtOwnSize(tex_Rare, load<Texture>(kEntrancePictures + edition + std::to_string(rarity())));
  co_await endOf(playFromStart(tex_Rare->node->get<PositionTween>()));
  Tween* settling =
      tween<PositionTween>(tex_Rare->node.get(), 0.1f, Vec3{float(-AdaptiveUI::pixel_OffsetX - 600), -75});
  isPlaying = false;
  bringStars();
  co_await endOf(settling);
  speak();
}

// There is room for five stars. From the sixth on, each further star turns one of them into a better one.
void StaffRecruitStaffAnimation::bringStars() {
  constexpr int kPlaces = 5, kFirstPlace = 49, kDistance = 109;
  const int count = staff->getStar();
  for (int n = 0; n < std::min(count, kPlaces); ++n) {
    Node* star = addChild(obj_Star.get(), obj_Star->child("starItem"));
    star->setActive(true);
    if (count > kPlaces && (count - 1) % kPlaces >= n)
      star->get<Picture>()->setTexture(obj_Star->child<Picture>("starItem1")->texture());
    star->setPosition({float(kFirstPlace + kDistance * n), 0});
    star->setScale(0);
    Tween* growing = tween<ScaleTween>(star, 0.15f * float(n + 1), Vec3{1, 1, 1});
    Tween* turning = tween<RotationTween>(star, 0.4f, Vec3{0, 0, -720});
    if (n + 1 != count) continue;
    Tween* longer = growing->duration > turning->duration ? growing : turning;
    longer->finished.add(this, [this] { tex_Name->setShader("Pellix/LogoShader"); });
  }
  obj_Star->setActive(true);
}

// ---- the girl's first words

void StaffRecruitStaffAnimation::speak() {
  constexpr float kVoiceVolume = 1.2f;
  // Also set without words: typing an empty text ends at once, and the tutorial waits for that end.
  isSayWord = true;
  if (!dialogBean) return;
  obj_Word->setActive(true);
  label_Word->setText("");
  allWord = dialogBean->Dialogue;
  if (UIUntils::cv_Switch && soundName != "-1" && !isFromAnotherGame(staff->getId()))
    playVoice(node.get(), "Audio/scriptuse/" + soundName, kVoiceVolume);
}

void StaffRecruitStaffAnimation::onFrame() {
  constexpr float kReadable = 0.9f;
  const bool isDue = isRefreshDue(itemDelay, itemMaxLoop);
  const bool isReadable = !dialogBean || label_Word->finalAlpha() > kReadable;
  if (isDue && isSayWord && isReadable) typeNextLetter();
}

void StaffRecruitStaffAnimation::typeNextLetter() {
  constexpr double kTutorialReadingSeconds = 2;  // seconds that the tutorial leaves for reading the words
  if (sayIndex <= length16(allWord)) return label_Word->setText(cut16(allWord, 0, sayIndex++));
  isSayWord = isPlaying = false;
  if (Teaching::teachflag) after(this, kTutorialReadingSeconds, [this] { tapped(nullptr); });
}

// ---- the end

void StaffRecruitStaffAnimation::tapped(Node* obj) {
  if (isPlaying) return;
  if (poolEntry) DialogPool::removeDialog(poolEntry);
  const callbackInt seen = std::exchange(callInt, {});
  if (seen) seen(Callback::SUCCESS);
  closeDialog(obj);
}

void StaffRecruitStaffAnimation::onEvent_Share(Node*) { start(this, share()); }

Routine StaffRecruitStaffAnimation::share() {
  uiLogo->node->setActive(true);
  co_await frames(1);
  co_await frameDrawn();
  const std::string path = PellixStatic::mainResourcePath + "/Screenshot.png";
  const std::string picture = encodePng(Window::read(0, 0, Window::pixelWidth(), Window::pixelHeight()), false);
  if (Files::makeFolders(PellixStatic::mainResourcePath) && Files::write(path, picture))
    UIHelp::showShareDialog(path, "", false);
  else
    Log::write(Log::error, "the picture could not be saved as " + path);
  co_await frameDrawn();
  uiLogo->node->setActive(false);
}

// Restores the music's volume before the next entrance opens, because that one takes the present volume for the usual
// one. If a change of scene has closed this entrance, the next one isn't opened.
void StaffRecruitStaffAnimation::onDestroy() {
  TextureManager::releaseTexture(bgPath);
  TextureManager::releaseTexture(logoPath);
  if (const auto music = MusicPlayer::getInstance(); music && !bgPath.empty()) music->setVolume(volume);
  instance = nullptr;
  if (stage != Stage::closed) return;
  UIHelp::showRemainStaffAniBufs();
  UIHelp::showRecuritAnimation(true);
}

}  // namespace game
