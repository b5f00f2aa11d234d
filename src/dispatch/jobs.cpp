// Creates the timed jobs for girls who are exploring or delivering.
#include "api/dispatch.h"
#include "api/pop_ups.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "model/beans/tasks/takeout.h"
#include "player/timed_jobs.h"
#include "requests/net_sender.h"

namespace game::NetSender {

Ref<TakeoutOrderTask> addTakeoutOrderTask(const Ref<PomTakeoutOrderBean>& bean) {
  auto job = make<TakeoutOrderTask>();
  job->bean = bean;
  job->startTime = ServerTime::now();
  job->finishTime = bean->send_over;
  job->setFinishCallback([](int) {
    Banners::showNotifyNoIcon("有订单已经完成了！！快去领奖吧 (/^ω^)/");
    SoundEventer::play_fctFinish();
  });
  user->jobs.addEvent(job);
  return job;
}

Ref<ExploreTask> addExploreTask(const Ref<ExploreSequence>& sequence, callbackInt callInt) {
  auto job = make<ExploreTask>();
  job->sequence = sequence;
  job->startTime = sequence->startTime;
  job->finishTime = sequence->getFinishTime();
  job->setFinishCallback(callInt);
  return job;
}

}  // namespace game::NetSender
