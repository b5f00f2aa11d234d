// Cooking.
#pragma once
#include "api/callback.h"

namespace game {

class JiaJu;
class MenuTakeInteface;
class People;
class TakeTempeDialog;
class UICF;
struct CookingSequence;
struct CookingTask;
struct DishBean;

namespace UIHelp {

MenuTakeInteface* showMenu(JiaJu* kitchen);
TakeTempeDialog* showTakeTempeDialog(JiaJu* kitchen);  // a stove's heat

}  // namespace UIHelp

namespace NetSender {

void sendCooking(Ptr<JiaJu> kitchen, const Ref<DishBean>& dish, Ptr<People> cook, int shinningDishSum, float comboRate,
                 bool doubleDish, callbackInt callInt, callbackObj callObj);
void sendCookingIsComplete10907(const Ref<CookingTask>& task, callbackInt callInt);  // is it done?
void sendHelpAdjustDish(Ptr<JiaJu> kitchen, int frienduid, const Ref<CookingSequence>& sequence, callbackInt callInt);
void send_UpdateKitchenState();  // fetches what is on his stoves

}  // namespace NetSender

namespace Kitchen {

// The cooking screen, at his best cook's stove. Whoever is at a neighbour's may go home first.
void open(int foodType = -1);
void closeTakeTempeDialog(Ptr<JiaJu> kitchen);  // if it is open for this stove
void dropKeptScreens();           // those for cooking and research only hide when they close; now they end
void showFoodType(int foodType);  // turns the open cooking screen to it
std::string lockMessage(const Ref<DishBean>& dish);  // how it is unlocked, in a few words; empty if it is
void refreshKitchen();  // the lists of stoves in the screens for cooking and research, where they are open
void addxg(const Ptr<UICF>& closeUp, int kind, int subKind, int otherKind);  // `UICF::addxg`, if it is shown

}  // namespace Kitchen

}  // namespace game
