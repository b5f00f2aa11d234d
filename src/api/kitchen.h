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
TakeTempeDialog* showTakeTempeDialog(JiaJu* kitchen);  // the heat of a stove

}  // namespace UIHelp

namespace NetSender {

void sendCooking(Ptr<JiaJu> kitchen, const Ref<DishBean>& dish, Ptr<People> cook, int shinningDishSum, float comboRate,
                 bool doubleDish, callbackInt callInt, callbackObj callObj);
void sendCookingIsComplete10907(const Ref<CookingTask>& task, callbackInt callInt);  // asks whether the dish is done
void sendHelpAdjustDish(Ptr<JiaJu> kitchen, int frienduid, const Ref<CookingSequence>& sequence, callbackInt callInt);
void send_UpdateKitchenState();  // fetches what is on the player's stoves

}  // namespace NetSender

namespace Kitchen {

// Opens the cooking screen, at the stove of the player's best cook. In another player's restaurant first asks whether
// to go home.
void open(int foodType = -1);
void closeTakeTempeDialog(Ptr<JiaJu> kitchen);  // closes the dialog for the heat, if it is open for this stove
// The screens for cooking and research are only hidden when they close; this destroys them.
void dropKeptScreens();
void showFoodType(int foodType);                     // shows this type in the open cooking screen
std::string lockMessage(const Ref<DishBean>& dish);  // a few words on how the dish is unlocked; empty if it is unlocked
// Refreshes the lists of stoves in the open screens for cooking and research.
void refreshKitchen();
// Plays an effect in the close-up of the kitchen, if it is shown.
void addxg(const Ptr<UICF>& closeUp, int kind, int subKind, int otherKind);

}  // namespace Kitchen

}  // namespace game
