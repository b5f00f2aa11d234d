#include "community/chat/voice/record_drive.h"

#include <bit>
#include <cmath>
#include <cstring>

#include "api/feedback.h"
#include "common/logger.h"
#include "engine/core/log.h"
#include "engine/sound/microphone.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/core/ui_help.h"

namespace game {

static_assert(std::endian::native == std::endian::little, "samples are copied as they lie in memory");

bool Voice::startRecord(callbackInt whenTimeIsUp) {
  if (!RecordDrive::m_instance->StartRecord()) return false;
  RecordDrive::m_instance->setDialogCallInt(std::move(whenTimeIsUp));
  return true;
}
bool Voice::stopRecord() { return RecordDrive::m_instance->StopRecord(); }
Array<byte> Voice::clipData() { return RecordDrive::m_instance->GetClipData(); }
int Voice::recordedSeconds() { return RecordDrive::m_instance->time; }
void Voice::play(const Array<byte>& clip, callbackInt whenOver) {
  RecordDrive::m_instance->PlayClipData(clip, std::move(whenOver));
}

// ---- the dialog

UIRecordInterface* UIHelp::showRecord() { return open<UIRecordInterface>("RecordDrive", false); }

void UIRecordInterface::onCreate() {
  m_instance = this;
  setShowAnim(true);
  wayOut = node;  // only for the back key: the player's finger is busy holding the record button
  touch(wayOut.get()).click.set(this, [](Node*) { RecordDrive::m_instance->cancel(); });
}

void UIRecordInterface::setTime(int time) { label->setText(filled(textOf(ChatText::recording), time)); }

void UIRecordInterface::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  m_instance = nullptr;
}

// If the recorder closes the dialog, it clears `uiInterface` first. Otherwise another screen has opened, and the
// recording is dropped.
void UIRecordInterface::closeDilaogEvent() {
  if (RecordDrive::m_instance->uiInterface == this) RecordDrive::m_instance->cancel();
}

// ---- recording

void RecordDrive::onCreate() {
  m_instance = this;
  recordAudio = node->add<AudioSource>();
}

void RecordDrive::onFrame() {
  if (Input::devKey('u')) Log::write(Log::error, recordAudio->playing() ? "============True" : "============False");
}

void RecordDrive::onDestroy() { Microphone::end(); }

// Cancels the recording when the game goes to the background, e.g. because of a phone call.
void RecordDrive::onPause(bool paused) {
  if (paused) cancel();
}

static void tellNoMicrophone() { UIHelp::showToast("没有找到可用的录音设备"); }

bool RecordDrive::isCouldRecord(bool showToast) {
  const std::vector<std::string> names = Microphone::names();
  for (const std::string& name : names) Logger::Log("检索到可用的设备   " + name);
  if (names.empty() && showToast) tellNoMicrophone();
  return !names.empty();
}

// Doesn't wait for the first sample. If the microphone delivers none, the line is refused as too short.
bool RecordDrive::StartRecord() {
  if (!isCouldRecord(true)) return false;
  recordDataLength = 0;
  stop(countdown_);
  closeCountdown();  // a second finger on the button starts a new recording
  clip = Microphone::start(RECORD_TIME, samplingRate);
  if (!clip) {
    tellNoMicrophone();
    return false;
  }
  uiInterface = UIHelp::showRecord();
  playClip(true);
  Logger::Log("StartRecord");
  countdown_ = start(this, countDown());
  return true;
}

Routine RecordDrive::countDown() {
  for (time = 0; time < RECORD_TIME; ++time) {
    showTimeLeft();
    if (!Microphone::recording()) co_return;
    co_await seconds(1);
  }
  // The player let go of the button in the last second, and the line has been sent.
  if (!Microphone::recording()) co_return;
  Logger::Log("RECORD_TIME is out! stop record!");
  StopRecord();
  if (dialogCallInt) dialogCallInt(Callback::SUCCESS);
  showTimeLeft();
}

void RecordDrive::showTimeLeft() {
  if (uiInterface) uiInterface->setTime(int(remainTime()));
}

void RecordDrive::closeCountdown() {
  const Ptr<UIRecordInterface> open = std::exchange(uiInterface, nullptr);
  if (open) UIHelp::removeNotification(open.get());
}

void RecordDrive::cancel() {
  if (!Microphone::recording()) return;
  StopRecord();
  recordDataLength = 0;
}

bool RecordDrive::StopRecord() {
  recordDataLength = 0;
  closeCountdown();
  Logger::Log("StopRecord");
  if (!Microphone::recording()) {
    Logger::Log(isCouldRecord(false) ? "没有在录音!" : "No Record Device!");
    return false;
  }
  recordDataLength = Microphone::position();
  Logger::Log(filled("语音长度以及具体时长======================{0}      {1}", recordDataLength,
                     recordDataLength / samplingRate));
  Microphone::end();
  recordAudio->stop();
  return true;
}

Array<byte> RecordDrive::GetClipData() const {
  if (!clip || clip->sampleCount() == 0) {
    Logger::Log("GetClipData recordAudio.clip is null");
    return nullptr;
  }
  const std::vector<float> samples = clip->read(0, recordDataLength);
  Array<byte> bytes(int(samples.size() * sizeof(float)));
  if (!samples.empty()) std::memcpy(bytes.raw().data(), samples.data(), size_t(bytes.size()));
  return bytes;
}

// ---- playing

void RecordDrive::playClip(bool isMuted) {
  recordAudio->clip = clip;
  recordAudio->loop = false;
  recordAudio->setMute(isMuted);
  recordAudio->play();
}

static Routine callBackWhenPlayed(float length, callbackInt callInt) {
  co_await seconds(length);
  if (callInt) callInt(0);
}

// Bytes after the last complete sample are ignored.
void RecordDrive::PlayClipData(const Array<byte>& intArr, callbackInt audioCallBack) {
  if (intArr.empty()) return UIHelp::showToast("播放失败，播放内容是空的");
  Logger::Log("准备播放语音文件======" + std::to_string(intArr.size()));
  std::vector<float> samples(size_t(intArr.size()) / sizeof(float));
  if (!samples.empty()) std::memcpy(samples.data(), intArr.raw().data(), samples.size() * sizeof(float));
  if (!Microphone::recording()) {  // a clip that arrives late must not replace the one being recorded
    clip = AudioClip::fromSamples(std::move(samples), samplingRate);
    clip->name = "playRecordClip";
    playClip(false);
  }
  start(this, callBackWhenPlayed(getDataSoundTime(intArr.size()), std::move(audioCallBack)));
}

void RecordDrive::PlayRecord() {
  Logger::Log(clip ? "PlayRecord" : "clip=null");
  if (clip) playClip(false);
}

float RecordDrive::GetAveragedVolume() const {
  constexpr int kSamples = 256;
  float sum = 0;
  for (const float sample : recordAudio->lastPlayed(kSamples)) sum += std::abs(sample);
  return sum / kSamples;
}

}  // namespace game
