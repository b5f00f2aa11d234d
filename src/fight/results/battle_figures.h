// What each fighter of a battle has dealt ("da"), healed ("zhi") and taken ("beida").
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class FightControl;
class FightObject;

class FightResultDataItem : public Component {
 public:
  void setattr(FightObject* fighter);
  void setmax(int dealt, int healed, int taken);  // the values at which a bar is full
  void settype(int type);                         // 0 dealt, 1 healed, 2 taken

  Ptr<FightObject> fobj;
  int maxda = 0, maxzhi = 0, maxbeida = 0;

  // ---- set by the template
  Ptr<UIDovPlayer> paintNode;
  Ptr<Sprite> tiao;  // "bar"
  Ptr<Label> zi;     // "words"
};

class FightResultDataInterface : public DialogBehaviour {
 public:
  void setresult(FightControl* control);
  void setlisttype(int type);

  void onCreate() override;

  Ptr<FightControl> fc;
  int maxda = 0, maxzhi = 0, maxbeida = 0;

  // ---- set by the template
  List<Ptr<FightResultDataItem>> item;  // five girls, then five foes
  Ptr<Toggle> typecheck0, typecheck1, typecheck2;
};

}  // namespace game
