// Which guests (GK) come along the street, and when a girl has a question.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

class JiaJu;
class MapLayer;
class People;

class MapGuests : public Part {
 public:
  explicit MapGuests(MapLayer& map) : map(map) {}

  int refreshInteval();  // ticks from one guest to the next
  void addGK();          // called in every tick
  void addQuestion();    // called in every tick
  void addGKLoading(int num);
  void addGKTeach(int step);
  void addGKMan();                           // man, "full": puts a guest on every free seat
  void addGKSK(Ptr<People> girl, int num);   // called by the girl's skill, to cells beside her
  void addGKSK2(Ptr<People> girl, int num);  // called by the girl's skill, to the street
  People* getMenTong(const People& guest);   // "doorkeeper": a girl who can give the guest a leaflet
  JiaJu* haveKongZhuo(Ptr<People> guest);    // "free table": a random free chair that the guest can reach

  int creatgkdelay = 0, creatwmgkindex = 0;  // ticks since the last guest, and how many guests have come
  int keliuliang = 0;                        // guests a minute
  int wentirandomactiondelay = 0;
  // Meiyou, "there is none": no girl, and no guest, has an open question.
  bool wentimeiyouflag = true, wentimeiyouflaggk = true;

 private:
  bool isOpenForBusiness() const;
  People* newGuest(int kind);
  void sendToDoor(People* guest, int event);
  bool isQuestionDue();
  People* getDianYuan();  // "staff": a random girl who could ask a question

  MapLayer& map;
};

}  // namespace game
