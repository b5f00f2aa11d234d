/*
 * Shows the operators' messages in two ways and fetches the pictures that belong to notices. The
 * dialog stacks the texts of the given notices from top to bottom, using the measured height of
 * one label to place the next, and calls back when it is closed. The running line works as a
 * queue: new messages go to the end of broadCastList, and showNextItem takes the first one when no
 * text is running. onFrame then moves the text and, after its last pass, calls showNextItem again,
 * which removes the node if the queue is empty.
 */
#include "community/mail/notices.h"

#include <cstring>

#include "api/mail.h"
#include "common/installation.h"
#include "common/logger.h"
#include "common/loom.h"
#include "defs/date.h"
#include "engine/draw/panel.h"
#include "engine/draw/texture.h"
#include "engine/touch/collider.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/ui_help.h"
#include "wire/file_handler.h"

namespace game {

// ---- pictures in notices

static constexpr int kNoticePictureSide = 100;

// The file contains raw pixels, four bytes each.
static Ref<Texture> rawNoticePicture(const FileHandler& file) {
  const Array<byte> bytes = file.getData();
  Pixels pixels(kNoticePictureSide, kNoticePictureSide);
  const size_t length = pixels.data.size() * sizeof(Pixel);
  // The copy below reads exactly this many bytes, 100 * 100 * 4 = 40000, so a shorter file has to
  // be refused first. Bytes beyond that are ignored.
  if (size_t(bytes.size()) < length) fail(file.file + " is no picture");
  std::memcpy(pixels.data.data(), bytes.raw().data(), length);
  return make<Texture>(std::move(pixels));
}

void Notices::loadPicture(const Ref<CommonContent>& block, const std::string& url) {
  // Takes what follows the last slash. Without a slash, rfind returns npos, and adding 1 wraps to
  // 0, so the whole url becomes the name.
  const std::string name = url.substr(url.rfind('/') + 1);
  const FileHandler file(PellixStatic::mainArchivePath + "notice_img/" + name);
  // The name comes from the url, so it must be a plain one before a file of that name is used.
  // Otherwise the picture is loaded from the url.
  if (FileHandler::isPlainName(name) && file.exist())
    return Loom::QueueOnMainThread([block, file] { block->img = rawNoticePicture(file); });
  TextureManager::loadImage(url, kNoticePictureSide, kNoticePictureSide, [block](const Ref<Record>& picture) {
    if (picture) block->img = picture.as<Texture>();
  });
}

// ---- the dialog with notices

void UIHelp::showNoticeDialog(const List<Ref<NoticeBean>>& beans, callbackInt callInt) {
  if (auto* dialog = open<NoticeDialog>("Cover/NoticeDialog")) dialog->setInfo(beans, std::move(callInt));
}

void NoticeDialog::onCreate() {
  setShowAnim(true);
  confirmObject = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -292,
                                          [this](Node* button) { closeDialog(button); })
                      ->node;
}

// top is the y of the next line and falls from 0. With heights of 30, 24 and 100, a notice takes
// it to -30, then -58 (4 below the date), then -168 (10 below the content), where the next
// notice's dashes begin.
void NoticeDialog::setInfo(const List<Ref<NoticeBean>>& noticeBeans, callbackInt whenRead) {
  constexpr int gap = 10, belowDate = 4, dashes = 64;
  callInt = std::move(whenRead);
  int top = 0;
  for (int i = 0; i < noticeBeans.size(); ++i) {
    const NoticeBean& notice = *noticeBeans[i];
    if (i > 0) top -= write("[ff0000]" + std::string(dashes, '-'), TextAlign::centre, top) + gap;
    top -= write("[8e5e6c]" + notice.title, TextAlign::centre, top, true);
    top -= write("[8e5e6c]" + Date(notice.date, true).toJustTimeData() + " ", TextAlign::right, top) + belowDate;
    top -= write("[777777]" + notice.content, TextAlign::left, top) + gap;
  }
  scrollView->reset();
}

// The order matters: font size and text determine the height, which the collider and the returned
// value depend on.
int NoticeDialog::write(const std::string& text, TextAlign alignment, int top, bool isTitle) {
  Label* label = addUILabel(isTitle, alignment);
  if (isTitle) label->setFontSize(26);
  label->setText(text);
  label->node->setPosition({0, float(top)});
  adjustBoxCollider(label);
  return label->height();
}

Label* NoticeDialog::addUILabel(bool, TextAlign alignment) {
  Node* line = addChild(scrollView->node.get(), "Label");
  line->add<Collider>();
  auto* label = line->add<Label>();
  // With the pivot at the top, a label's y is its upper edge, and the text grows downwards from
  // there. The stacking in setInfo depends on this.
  label->setPivot(Pivot::top);
  label->setAlign(alignment);
  label->setFit(LabelFit::growHeight);
  label->setWidth(920);
  label->setLineSpacing(6);
  return label;
}

// A text 40 high gets an area 60 high. As the label's origin is its upper edge, the centre lies at
// -30, so the area spans 0 to -60.
void NoticeDialog::adjustBoxCollider(Label* label) {
  const int height = label->height() + 20;
  Collider* area = label->node->get<Collider>();
  area->size = {960, float(height)};
  area->centre = {0, float(-height / 2)};
}

void NoticeDialog::closeDialog(Node* obj) {
  // Takes the callback out before closing, so that it doesn't depend on the dialog's members
  // afterwards and a second close finds it empty.
  const callbackInt whenRead = std::exchange(callInt, {});
  DialogBehaviour::closeDialog(obj);
  if (whenRead) whenRead(Callback::SUCCESS);
}

// ---- the line that runs across the screen

void Broadcasts::addNotice(const Ref<ServerBroadcastResponse>& push) { ServerNotice::addNotice(push); }

ServerNotice* ServerNotice::getInstance() {
  if (instance) return instance.get();
  instance = PrefabLoader::add<ServerNotice>(UIHelp::getTopRoot(), "Chat/ServerNotice");
  instance->node->get<Panel>()->setDepth(UIHelp::maxDepth);
  instance->node->setPosition({0, float(AdaptiveUI::pixel_OffsetY - 30)});  // below the row of gauges at the top
  const auto border = float(805 + AdaptiveUI::pixel_OffsetX);
  borderRect = {-border, border};
  return instance.get();
}

// Limits the text to the width of its band, so that it doesn't cover the buttons at both sides.
void ServerNotice::onCreate() {
  const auto* band = node->child<Sprite>("Texture");
  AdaptiveUI::adjustAdapter(band->node.get(), AdaptiveType::TYPE_IMG_WIDTH);
  node->get<Panel>()->setBaseRegion({0, band->node->position().y, float(band->width()), float(band->height())});
}

void ServerNotice::addMessage(const Ref<ServerBroadcastResponse>& msg) {
  // Drops the message that has waited longest. The one that is running has already left the list,
  // so it isn't cut off.
  if (broadCastList.size() >= mostWaiting) broadCastList.removeAt(0);
  broadCastList.add(msg);
  showNextItem();
}

// Called both for a new message and at the end of a run. While a text is running, the new message
// simply stays in the list until onFrame comes back here.
void ServerNotice::showNextItem() {
  if (isShow) return Logger::Log("等待显示");
  if (broadCastList.empty()) return destroyNow(node.get());
  label_Tip->setText(broadCastList.first()->notice);
  showLoop = broadCastList.first()->cycleTime;
  broadCastList.removeAt(0);
  isShow = true;
  loopTimes = 0;
  beginPass();
}

// borderRect holds two x values: its y is the right border, where the text starts.
void ServerNotice::beginPass() { label_Tip->node->setPosition({borderRect.y, 308}); }

void ServerNotice::onFrame() {
  const Vec3 place = label_Tip->node->position();
  // The run lasts until the text's right end has passed the left border. With borders at -805 and
  // 805, a text 400 wide has to get below -1205, which takes about 400 frames at 5 units each.
  if (place.x + float(label_Tip->width()) >= borderRect.x)
    return label_Tip->node->setPosition(place - Vec3(float(speed), 0));
  // Counts the finished pass first: with showLoop 2, the first pass gives 1 and starts another,
  // the second gives 2 and ends. A showLoop of 0 still gives one pass.
  if (++loopTimes < showLoop) return beginPass();
  isShow = false;
  showNextItem();
}

}  // namespace game
