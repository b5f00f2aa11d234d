// Improving dishes by research, and the magic workshop.
#pragma once
#include "api/callback.h"

namespace game {

class JiaJu;
class MagicPieceDialog;
class MenuStudyInteface;
class MenuUpgradeInteface;
class MenuUpgradingDialog;
struct DishUpgradeSequence;
struct DishUpgradeTask;
struct Menu;
struct MenuPoolDat;
struct PomItem;
struct RecipeDefBean;
struct StaffBean;

namespace UIHelp {

// ---- research
MenuStudyInteface* showMenuStudy(JiaJu* kitchen);
MenuUpgradingDialog* showMenuUpgradingDialog(JiaJu* kitchen);
void showMenuUpgrade(const Ref<Menu>& menu);
MenuUpgradeInteface* showMenuUpgrade(const Ref<MenuPoolDat>& menu);

// ---- the workshop
void showMagicDialog();
void showMagicRecipeDialog();
void showMagicRecipeSelectDialog(const Ref<RecipeDefBean>& bean);
MagicPieceDialog* showMagicPieceDialog(callbackObj callObj, const Array<Ref<PomItem>>& costItems);

}  // namespace UIHelp

namespace NetSender {

void sendDishUpgrade(Ptr<JiaJu> kitchen, const Ref<StaffBean>& staffBean, const Ref<DishUpgradeSequence>& sequence,
                     callbackInt callInt);
void sendDishUpgradeIsComplete(const Ref<DishUpgradeTask>& task, callbackInt callInt);
void sendRemoveDishUpgradeSequence(Ptr<JiaJu> kitchen, const Ref<DishUpgradeSequence>& sequence, callbackInt callInt);
void sendCancelDishUpgrade(Ptr<JiaJu> kitchen, const Ref<DishUpgradeSequence>& sequence, callbackInt callInt);
void sendImmediatelyCompleteDishUpgrade(const Ref<DishUpgradeSequence>& sequence, callbackInt callInt);

}  // namespace NetSender

// The research screen. Without an open screen, all but open() do nothing.
namespace Research {

void open(int foodType);  // like `Kitchen::open`
void showFoodType(int foodType);
void refreshKitchen();
void closeScreen();
void dropKeptScreen();

}  // namespace Research

}  // namespace game
