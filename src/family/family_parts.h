// What the family's dialogs share.
#pragma once
#include "api/feedback.h"
#include "engine/text/label.h"
#include "model/beans/lists.h"
#include "model/player/blocks/family.h"
#include "player/family_data.h"
#include "player/user_bean.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

inline constexpr int kActivityExplained = 14, kMembersExplained = 15;  // rows of `Type_IconDef` with explanations
inline const std::string kNameTooWide = "名字不能超过七个汉字或14个字符哦~";
inline const std::string kLacksMedals = "勋章不足";

inline int ownMedals() { return UserBean::own()->gameData->familyBlock->badge; }
inline bool mayBuild() { return TavrFamilyData::getInstance()->isHadPermission(PomFamilyMember::FAMILY_AUTH_BUILDING); }

void payFromFamily(int funds, const RewardList& materials);
void askYesOrNo(const std::string& question, std::function<void()> yes);
void askForIntro(std::function<void(const std::string&)> typed);  // calls back with what the player has typed
void askForFamilyName(std::function<void(const std::string&)> typed);
void reviseFamilyIntro(const std::string& intro);       // sends nothing if it is empty or too long
std::string headCount(int members, int residentLevel);  // "3/10"

// ---- rows

// One entry for each member, numbered from 0.
template <class Entry>
GridAdapter::Entries memberEntries(const List<Ref<PomFamilyMember>>& members) {
  return entriesFor<Entry>(members, [](Entry& entry, const auto& member) { entry.member = member; });
}

// A member's row. It shows the plate for the member's post, which is one of the three in "TavrFamily/Post".
class FamilyPostItem : public GridItem {
 public:
  Ptr<Node> obj_Founder, obj_Admin, obj_Member;

 protected:
  void showPost(Label* post, int roleType);  // shows the post's name in the label, and its plate
};

}  // namespace game
