// What the family's dialogs have in common.
#pragma once
#include "api/feedback.h"
#include "engine/text/label.h"
#include "model/beans/lists.h"
#include "model/player/blocks/family.h"
#include "model/player/family_data.h"
#include "model/player/user_bean.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

inline constexpr int kActivityExplained = 14, kMembersExplained = 15;  // rows of `Type_IconDef`
inline const std::string kNameTooWide = "名字不能超过七个汉字或14个字符哦~";
inline const std::string kLacksMedals = "勋章不足";

inline int ownMedals() { return UserBean::own()->gameData->familyBlock->badge; }
inline bool mayBuild() { return TavrFamilyData::getInstance()->isHadPermission(PomFamilyMember::FAMILY_AUTH_BUILDING); }

void payFromFamily(int funds, const RewardList& materials);
void askYesOrNo(const std::string& question, std::function<void()> yes);
void askForIntro(std::function<void(const std::string&)> typed);  // on the keyboard
void askForFamilyName(std::function<void(const std::string&)> typed);
void reviseFamilyIntro(const std::string& intro);       // unless it is empty or too long
std::string headCount(int members, int residentLevel);  // "3/10"

// ---- rows

// One entry for each member, numbered from 0.
template <class Entry>
GridAdapter::Entries memberEntries(const List<Ref<PomFamilyMember>>& members) {
  return entriesFor<Entry>(members, [](Entry& entry, const auto& member) { entry.member = member; });
}

// A member's row with the three plates of "TavrFamily/Post", of which one is shown.
class FamilyPostItem : public GridItem {
 public:
  Ptr<Node> obj_Founder, obj_Admin, obj_Member;

 protected:
  void showPost(Label* post, int roleType);  // its name, and the plate below that label
};

}  // namespace game
