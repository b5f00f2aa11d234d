// The wish tree, the diamond tree and the feeding box.
#pragma once
#include "engine/core/core.h"

namespace game {

class WishTreeHelpDialog;
class WishTreeInterface;
class WishTreeInterfaceFriend;
class WishTreeLevelupDialog;
class WishTreeRecordInterface;
class WishTreeSelectInterface;
struct PomCatBoxLog;
struct PomWishTreeItem;
struct X11517Response;

namespace UIHelp {

WishTreeInterface* showWishTreeInterface();
WishTreeInterfaceFriend* showWishTreeInterfaceFriend();
WishTreeSelectInterface* showWishTreeSelectInterface(int index);
WishTreeHelpDialog* showWishTreeHelpDialog(const Ref<PomWishTreeItem>& bean, int index);
WishTreeRecordInterface* showWishTreeRecordInterface(const Ref<X11517Response>& wishTreeLog);
WishTreeLevelupDialog* showWishTreeLevelupDialog();
void showTreeDialog();
void showFishBox(const List<Ref<PomCatBoxLog>>& loglist);
void showFishBoxHelp(int i);

}  // namespace UIHelp

}  // namespace game
