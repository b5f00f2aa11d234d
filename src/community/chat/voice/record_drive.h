// Records spoken lines and plays them. Clips are sent as raw samples: 8,000 floats a second, little-endian.
#pragma once
#include "api/chat.h"
#include "engine/scene/routine.h"
#include "engine/sound/audio.h"
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// The dialog that counts down during a recording.
class UIRecordInterface : public DialogBehaviour {
 public:
  static inline Ptr<UIRecordInterface> m_instance;
  static UIRecordInterface* getInstance() { return m_instance.get(); }

  void setTime(int time);
  void closeDialog(Node* obj) override;
  void closeDilaogEvent() override;
  void onCreate() override;

  Ptr<Label> label;
};

// The recorder. Its only instance exists from the start of the game. `dialogCallInt` is called when a recording has
// reached `RECORD_TIME`.
class RecordDrive : public DialogBehaviour {
 public:
  static constexpr int RECORD_TIME = 10, samplingRate = 8000;
  static inline Ptr<RecordDrive> m_instance;
  static inline int recordDataLength = 0;  // samples of the last finished recording
  static RecordDrive* getInstance() { return m_instance.get(); }

  // ---- recording
  static bool isCouldRecord(bool showToast);
  bool StartRecord();
  bool StopRecord();  // false if nothing was being recorded
  void cancel();      // stops the recording and drops it
  float remainTime() const { return float(RECORD_TIME - time); }
  Array<byte> GetClipData() const;
  static float getDataSoundTime(int length) { return float(length) / samplingRate / sizeof(float); }

  // ---- playing
  void PlayClipData(const Array<byte>& intArr, callbackInt audioCallBack);
  void PlayRecord();
  float GetAveragedVolume() const;  // for scripts

  void onCreate() override;
  void onFrame() override;
  void onPause(bool paused) override;
  void onDestroy() override;

  int time = 0;  // seconds recorded
  Ptr<UIRecordInterface> uiInterface;
  Ptr<AudioSource> recordAudio;
  Ref<AudioClip> clip;

 private:
  Routine countDown();
  void showTimeLeft();
  void closeCountdown();
  void playClip(bool isMuted);

  RoutineRef countdown_;
};

}  // namespace game
