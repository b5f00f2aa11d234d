// Cooking.
#pragma once
#include "api/callback.h"

namespace game {

class JiaJu;
class MenuTakeInteface;
class People;
class TakeTempeDialog;
class UICF;
struct CookingTask;
struct DishBean;

namespace UIHelp {

MenuTakeInteface* showMenu(JiaJu* kitchen);
TakeTempeDialog* showTakeTempeDialog(JiaJu* kitchen);  // a stove's heat

}  // namespace UIHelp

namespace NetSender {

void sendCooking(Ptr<JiaJu> kitchen, const Ref<DishBean>& dish, Ptr<People> cook, int shinningDishSum, float comboRate,
                 bool doubleDish, callbackInt callInt, callbackObj callObj);
void sendCookingIsComplete10907(const Ref<CookingTask>& task, callbackInt callInt);

}  // namespace NetSender

namespace Kitchen {

void closeTakeTempeDialog(Ptr<JiaJu> kitchen);  // if it is open for this stove
void refreshKitchen();  // the lists of stoves in the screens for cooking and research, where they are open
void addxg(const Ptr<UICF>& closeUp, int bk, int sk, int ok);  // `UICF::addxg`, if it is shown

}  // namespace Kitchen

}  // namespace game
