// The red dots on the buttons of the main screen: how many things wait for the player behind each.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

class Node;
class TipPoint;

class RedDots : public Part {
 public:
  void bind(const Node& screen);  // finds the dots
  void checkTipPointInUpdate();   // counts everything anew; called in every frame

  // ---- each counts for one dot
  static void refresh_Tip_Mail();
  static void refresh_Tip_Publicity();
  static void refresh_Tip_TakeOut();
  static void refresh_Tip_Fans();
  static void refresh_Tip_MaterialShop();
  static void refresh_Tip_StaffCall();
  static void refresh_Tip_StaffRoom();
  static void refresh_Tip_Task();
  static void refresh_Tip_Achieve();
  static void refresh_Tip_Store();
  static void refresh_Tip_Market();
  static void refresh_Tip_LeaveWord(bool isShow, int addCount);
  void refresh_Tip_Active();
  void refresh_Tip_Contract();
  static bool isCrystalDrawFree();

  // ---- values that remain when the main screen is destroyed
  static inline int leaveWordCount = 0;
  // At the market: goods that were sold (0), purchase orders that have ended (1), and their sum.
  static inline int sellCount = 0, sellCount0 = 0, sellCount1 = 0;

 private:
  static void show(Ptr<TipPoint> RedDots::* dot, int count);

  Ptr<TipPoint> tipPoint_task, tipPoint_active, tipPoint_contract;
  Ptr<TipPoint> tipPoint_Forum, tipPoint_friend, tipPoint_Mail, tipPoint_Market, tipPoint_Fight, tipPoint_takeOut;
  Ptr<TipPoint> tipPoint_publicity, tipPoint_matShop, tipPoint_staff, tipPoint_manager;
  Ptr<TipPoint> tipPoint_leaveWord, tipPoint_achieve, tipPoint_Store, tipPoint_Art;
  Ptr<TipPoint> tipPoint_staffSetting, tipPoint_staffCall, tipPoint_staffRoom;
};

}  // namespace game
