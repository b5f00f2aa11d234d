#include "staff/room/clothes/costume_page.h"

#include "requests/net_sender.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "ui/blocks/resources/prefab_loader.h"

namespace game {

bool CostumePage::owns(const StaffBean& girl, const DressDefBean& row) {
  const auto copies = UserBean::own()->wardrobe.getCostumeSet(row.type, row.Id);
  return copies && copies->getSumByStaffid(girl.getId()) > 0;
}

// ---- the page

void CostumePage::prepare(Ptr<Node> mainButton) {
  // The area that accepts dropped cards lies over the girl. Pass its touches on, so that she can still be touched.
  touch(dropArea.get()).press.add(WuLayer::instance.get(), &WuLayer::OnPress);
  AdaptiveUI::adjustAdapter(leftnode.get(), AdaptiveType::TYPE_LEFT, nullptr, true);
  pinTo(AdaptiveType::TYPE_RIGHT, {rightnode});
  if (!AdaptiveScreen::isFixWidth()) return;
  pinTo(AdaptiveType::TYPE_IMG_HEIGHT, {rightbg, rightbg1});
  pinTo(AdaptiveType::TYPE_TOP, {typecheck0->node, typecheck1->node, typecheck2->node});
  pinTo(AdaptiveType::TYPE_DOWN, {mainButton, leftnode});
  pinTo(AdaptiveType::TYPE_PANELCLIP, {grid});
}

void CostumePage::openFirstTab() {
  if (typecheck0->value())
    setlisttype(0);
  else
    typecheck0->setValue(true);
}

void CostumePage::addCard(const std::string& templateName) {
  expaintnode = PrefabLoader::add<StaffShow>(panzi.get(), templateName);
  for (const char* part : {"Portrait", "Star", "Quality", "Name", "Love", "ExpBar"})
    expaintnode->node->child(part)->setActive(false);
}

void CostumePage::refreshCard() { expaintnode->setStaffBean(staffBean, 1); }

Ref<CrossDockItem1_Data> CostumePage::entryOf(const Ref<DressDefBean>& row, CROSSTYPE kind, int place) const {
  const auto entry = make<CrossDockItem1_Data>();
  entry->id = place;
  entry->dressDef = row;
  entry->staffBean = staffBean;
  entry->listType = listType;
  entry->crossType = kind;
  return entry;
}

// ---- saving

CostumePage::Costumes CostumePage::ownCopiesOfOutfit() const {
  Costumes copies;
  for (const auto& piece : nowcloths)
    if (const auto copy =
            piece ? UserBean::own()->wardrobe.getCostume(piece->type, piece->id, staffBean->getId()) : nullptr)
      copies.add(copy);
  return copies;
}

// With a slow connection the player may have left the room, or left and entered it again, before the reply arrives. So
// the page is looked up when the reply is there.
void CostumePage::saveOutfit(const Costumes& pieces, int64_t signDelay) {
  NetSender::showConnectDialog(Busy::WAITING, signDelay, kLongestWait, /*couldCancel=*/true, /*notAllowClose=*/false);
  NetSender::sendChangeClothes(staffBean, pieces, [pieces, girl = staffBean](int code) {
    WuLayer* room = WuLayer::getInstance();
    const bool isShown = room && room->nowppbean == girl;
    CostumePage* page = nullptr;
    if (isShown)
      for (CostumePage* shown : room->otherroot->all<CostumePage>()) page = shown;
    if (code == Callback::SUCCESS) {
      if (page) page->takeOffTrials();
      dressIn(girl, pieces);
      if (isShown) room->dressAs(girl);
    }
    if (page) page->outfitAnswered(code == Callback::SUCCESS);
  });
}

}  // namespace game
