#include "fight/battle/fighters/weapons.h"

#include "engine/values/texts.h"

namespace game {

using WeaponPlace = Ref<Attachment> UISkelNode::*;

void mountWeapons(APaintNodeSkel& figure, int location, const std::string& names) {
  using F = UISkelNode;
  static const std::map<int, std::vector<WeaponPlace>> placesOfNames = {
      {1, {&F::youdao}},
      {2, {&F::zuodao}},
      {3, {&F::zuodao, &F::youdao}},
      {4, {&F::qiu}},
      {5, {&F::gong, &F::youdao}},
      {6, {&F::youdao, &F::qiu}},
      {7, {&F::bian0, &F::bian1}},
      {8, {&F::niao0, &F::niao1, &F::niao2, &F::niao3}},
      {9, {&F::yougebo, &F::yougebo1, &F::zuogebo, &F::zuogebo1}},
      {10, {&F::pad0, &F::pad1, &F::pad2, &F::pad3}},
      {11, {&F::youdao, &F::youdao1}}};
  const auto places = placesOfNames.find(location);
  if (places == placesOfNames.end()) return;
  const std::vector<std::string> pieces = split(names, "|");
  for (size_t i = 0; i < std::min(pieces.size(), places->second.size()); ++i)
    (*figure.zhengmian).*places->second[i] = figure.sag->getdaobyname(pieces[i]);
}

void mountWeapon(APaintNodeSkel& figure, int place, const std::string& name) {
  using F = UISkelNode;
  static constexpr WeaponPlace places[] = {&F::youdao,  &F::zuodao,   &F::zuogebo,
                                           &F::yougebo, &F::zuogebo1, &F::yougebo1};
  if (place >= 0 && place < int(std::size(places))) (*figure.zhengmian).*places[place] = figure.sag->getdaobyname(name);
}

}  // namespace game
