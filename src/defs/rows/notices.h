// News and gift codes of the operators. Only the server uses them.
#pragma once
#include "defs/reading/cells.h"

namespace game {

struct NoticeDefBean : Record {
  int ID = 0;
  std::string Title, Content;  // "\n" begins a new line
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
