// What the operators have to say. Only the server reads it.
#pragma once
#include "defs/cells.h"

namespace game {

struct NoticeDefBean : Record {
  int ID = 0;
  std::string Title, Content;  // "\n" begins a line
  std::string Date, EndDate;
};

struct NoticeDef {
  static inline Rows<NoticeDefBean> datas;
};

}  // namespace game
