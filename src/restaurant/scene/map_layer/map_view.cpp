// Which floor is shown, and what the present view fades.
#include "anim/skeleton/spaint_node.h"
#include "api/feedback.h"
#include "restaurant/actors/mao.h"
#include "restaurant/effects/diao_wu.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/lin_node.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void MapLayer::settwoceng(bool upstairs, bool movemapflag) {
  // This test is needed for more than speed: the lifted girls below are toggled, not set, so a
  // second run for the same floor would show the wrong ones.
  if (twocengflag == upstairs) return;
  twocengflag = upstairs;
  for (const Ptr<Node>& layer :
       {pmap->nomalupfloorlayer, pmap->nomaluplayer, pmap->nomalupfrontwalllayer, pmap->nomalupwalllayer,
        pmap->nomalfrontwalllayer, pmap->nomalfrontjjlayer, pmap->nomaltemp44layer, pmap->nomalupditanlayer})
    layer->setActive(upstairs);
  // This layer belongs to the lower floor alone, while the next one stays on for both floors.
  pmap->nomaltemp33layer->setActive(!upstairs);
  pmap->nomalditanlayer->setActive(true);
  repaint();
  for (const List<Ptr<JiaJu>>& pieces : {floorlist, walllist, jjlist})
    for (const Ptr<JiaJu>& piece : pieces) piece->aida();
  for (const Ptr<People>& person : pplist) person->aida();
  for (const Ptr<Mao>& cat : maolist) cat->aida();
  // Dropped things and lifted girls are drawn over everything, so they would also be visible on the other floor.
  if (upstairs) DiaoWu::removeAllDrops(*this);
  // Inverts the state of each one: those hidden until now appear, and the others vanish. This is
  // right only if the floor has really changed.
  for (LinNode* putDown : pmap->exlayer->all<LinNode>(true)) putDown->node->setActive(!putDown->node->active());
  if (movemapflag) camera.movescreentomid(upstairs);
  // Passes the present mode and kind again, so that arranging is set up anew for the floor now
  // shown.
  arranging.setconfigforce(arranging.configflag, arranging.configkind);
}

void MapLayer::setshitu(int view) {
  static constexpr int faded = 80, solid = 255;
  shitukind = view;
  // A view outside this range is remembered in `shitukind`, but leaves every alpha as it was.
  if (view < viewAll || view > viewFurniture) return;
  // The view of people fades the furniture to 80 of 255, and the view of furniture fades the
  // people. In `viewAll` both are solid.
  const int ofFurniture = view == viewPeople ? faded : solid;
  for (const Ptr<JiaJu>& piece : jjlist) {
    piece->setAlpha(ofFurniture);
    for (const Ptr<PaintNode>& bubble : {piece->paopaintnode, piece->paoiconpaintnode, piece->shejiaopaopaintnode,
                                         piece->shejiaopaopaintnodeqian, piece->laifangpaopaintnode})
      if (bubble) bubble->setAlpha(ofFurniture);
  }
  fadePeople(view == viewFurniture ? faded : solid);
}

// People who sit at a piece are drawn by that piece and not only through `pplist`, hence the last
// loop. `setshitu` calls this after it has set the furniture, so the sitters end up with the alpha
// of people.
void MapLayer::fadePeople(int alpha) {
  alphaOfPeople = alpha;
  for (const Ptr<People>& person : pplist) person->setAlpha(alpha);
  for (const Ptr<Mao>& cat : maolist) cat->setAlpha(alpha);
  for (const Ptr<JiaJu>& piece : jjlist)
    for (const Ptr<SPaintNode>& sitter : {piece->renpaintnode, piece->pastime.halfrenpaintnode})
      if (sitter) sitter->setAlpha(alpha);
}

void MapLayer::movescreentowm() {
  const JiaJu* counter = getOneWaiMai();
  if (!counter) return UIHelp::showToast("该玩家暂时没有打工位");
  // Without a counter the camera stays where it is, and the player only sees a message.
  camera.movePMapTo(counter->node->worldPosition(), PMap::mapscale, nullptr);
}

void MapLayer::repaint() {
  for (PaintNode* drawing : node->all<PaintNode>()) drawing->repaint();
}

}  // namespace game
