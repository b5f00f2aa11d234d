// The manager's looks, and the text that stores them.
#include "model/beans/people/manager_settings.h"
#include "defs/rows/costumes.h"
#include "model/beans/belongings/items.h"
#include "model/beans/extra_info.h"

namespace game {

namespace {

// Ties one field of the settings to its costume type and its keys in the text, so that the same
// loops can serve all the fields.
struct ManagerSlot {
  int ManagerSettings::* value;
  int bare;  // the value if the text doesn't contain the key
  int type;
  const char* key;
  const char* longKey;  // accepted when reading, never written
};

// The order here is the order in the written text. A new row is at once read, written, compared
// and changed by the methods below.
constexpr ManagerSlot managerSlots[] = {
    {&ManagerSettings::hair, 0, Statics::TYPE_DRESS_HAIR, "ha", "hair"},
    {&ManagerSettings::color, 0, Statics::TYPE_DRESS_COLOR, "c", "color"},
    {&ManagerSettings::face, 0, Statics::TYPE_DRESS_FACE, "f", "face"},
    {&ManagerSettings::dress, -1, Statics::TYPE_DRESS, "d", "dress"},
    {&ManagerSettings::facewear, -1, Statics::TYPE_FACEWEAR, "fw", "faceWear"},
    {&ManagerSettings::headwear, -1, Statics::TYPE_HEADWEAR, "hw", "headWear"},
};

// -1 has no row in the table, so it is passed on without a lookup.
int managerSkin(const Rows<DressDefBean>& table, int id) { return id == -1 ? -1 : table[id]->MonitorID; }

}  // namespace

void ManagerSettings::parse(const std::string& managerStr) {
  inited = false;
  // Resets every field first, so that a key missing from the new text doesn't leave the old look
  // behind.
  for (const ManagerSlot& slot : managerSlots) this->*slot.value = slot.bare;
  for (const auto& [key, text] : settingsOf(managerStr)) {
    const std::optional<int> number = wholeNumberIn(text);
    for (const ManagerSlot& slot : managerSlots) {
      // `inited` becomes true once a single known key has a readable number: "hair=3;d=x" sets the
      // hair to 3 and leaves the dress at -1.
      if (!number || (key != slot.key && key != slot.longKey)) continue;
      this->*slot.value = *number;
      inited = true;
    }
  }
}

// Writes every field, even -1, so `parse` can restore the same looks. The defaults give
// "ha=0;c=0;f=0;d=-1;fw=-1;hw=-1".
std::string ManagerSettings::getSettingStr() const {
  std::string text;
  for (const ManagerSlot& slot : managerSlots)
    text += std::string(text.empty() ? "" : ";") + slot.key + "=" + std::to_string(this->*slot.value);
  return text;
}

int ManagerSettings::getClothesAnim() const { return managerSkin(C_DressDef::datas, dress); }
int ManagerSettings::getHeadwearAnim() const { return managerSkin(C_HeadwearDef::datas, headwear); }
int ManagerSettings::getFacewearAnim() const { return managerSkin(C_FacewearDef::datas, facewear); }

// The type picks the field to compare with the row's id; a type without a slot is never in use.
bool ManagerSettings::isUsing(const Ref<DressDefBean>& row) const {
  for (const ManagerSlot& slot : managerSlots)
    if (slot.type == row->type) return this->*slot.value == row->Id;
  return false;
}

// A type without a slot changes nothing, and the id isn't checked against the tables.
void ManagerSettings::changeAvatar(int type, int id) {
  for (const ManagerSlot& slot : managerSlots)
    if (slot.type == type) this->*slot.value = id;
}

Ref<StorageCostume> ManagerSettings::addAvatar(const Ref<GameData>& gameData, int type, int id, int64_t uid) const {
  return make<StorageCostume>(id, type, -1);
}

}  // namespace game
