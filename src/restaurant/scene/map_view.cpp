// Which floor the player looks at, and what is faded for him.
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void MapLayer::settwoceng(bool f, bool movemapflag) {
  if (twocengflag == f) return;
  twocengflag = f;
  for (const Ptr<Node>& layer :
       {pmap->nomalupfloorlayer, pmap->nomaluplayer, pmap->nomalupfrontwalllayer, pmap->nomalupwalllayer,
        pmap->nomalfrontwalllayer, pmap->nomalfrontjjlayer, pmap->nomaltemp44layer, pmap->nomalupditanlayer})
    layer->setActive(f);
  pmap->nomaltemp33layer->setActive(!f);
  for (const List<Ptr<JiaJu>>& pieces : {floorlist, walllist, jjlist})
    for (const Ptr<JiaJu>& piece : pieces) piece->aida();
  for (const Ptr<People>& person : pplist) person->checkrect();
  if (movemapflag) movescreentomid(f);
}

void MapLayer::setshitu(int stk) {
  static constexpr int faded = 80, solid = 255;
  shitukind = stk;
  for (const Ptr<JiaJu>& piece : jjlist) piece->setAlpha(stk == viewPeople ? faded : solid);
  for (const Ptr<People>& person : pplist) person->setAlpha(stk == viewFurniture ? faded : solid);
}

}  // namespace game
