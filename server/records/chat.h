#pragma once
#include "model/beans/letters/chat.h"

namespace game {

struct PrivateLine : PomBaseBean {
  static constexpr int WAITING = 0, HANDED_OUT = 1, ARRIVED = 2;
  Ref<ChatRecordBean> line;
  int state = WAITING;  // it has arrived once its receiver's game has named its time in a poll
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
