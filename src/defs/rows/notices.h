// What the operators have to say, and to give away. Only the server reads it.
#pragma once
#include "defs/reading/cells.h"

namespace game {

struct NoticeDefBean : Record {
  int ID = 0;
  std::string Title, Content;  // "\n" begins a line
  std::string Date, EndDate;
};

struct NoticeDef {
  static inline Rows<NoticeDefBean> datas;
};

struct RedeemCodeDefBean : Record {
  int ID = 0;
  std::string Code;
  std::string Date, EndDate;
  std::string Rewards;
};

struct RedeemCodeDef {
  static inline Rows<RedeemCodeDefBean> datas;
};

}  // namespace game
