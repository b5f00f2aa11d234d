#pragma once
#include "model/beans/messages/chat.h"

namespace game {

struct PrivateLine : PomBaseBean {
  static constexpr int WAITING = 0, HANDED_OUT = 1, ARRIVED = 2, KEPT_BACK = 3;
  Ref<ChatRecordBean> line;
  // ARRIVED: the receiver's game has confirmed the line by naming its time in a poll. KEPT_BACK: the receiver has
  // blocked the sender, and never gets it.
  int state = WAITING;
};

// The sound of a voice message.
struct ChatClip : PomBaseBean {
  Array<byte> samples;
  Ref<ChatRecordBean> line;  // whoever may read this line may hear the sound
};

struct RedPacket : PomBaseBean {
  Ref<ChatRecordBean> line;
  List<Ref<HongbaoRecBean>> shares;  // the ones already taken come first
  bool isSettled = false;            // the shares that nobody took were returned to the sender
};

}  // namespace game
