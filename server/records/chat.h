#pragma once
#include "model/beans/letters/chat.h"

namespace game {

struct PrivateLine : PomBaseBean {
  static constexpr int WAITING = 0, HANDED_OUT = 1, ARRIVED = 2, KEPT_BACK = 3;
  Ref<ChatRecordBean> line;
  // It has arrived once its receiver's game has named its time in a poll. She never gets one by whom she has blocked.
  int state = WAITING;
};

// The sound of a spoken line.
struct ChatClip : PomBaseBean {
  Array<byte> samples;
  Ref<ChatRecordBean> line;  // who may read that may hear this
};

struct RedPacket : PomBaseBean {
  Ref<ChatRecordBean> line;
  List<Ref<HongbaoRecBean>> shares;  // those that are taken come first
  bool isSettled = false;            // the rest has gone back
};

}  // namespace game
