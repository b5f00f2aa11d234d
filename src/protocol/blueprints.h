// Blueprints: room layouts that players share.
#pragma once
#include "protocol/message.h"

namespace game {

struct PomBlueprint;

// Uploads a blueprint with its furniture layout.
struct X11901Request : FormRequest {
  static constexpr int TYPE_NUMBER = 0x11901;
  Ref<PomBlueprint> blueprint;
  X11901Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the id that the server has given the new blueprint.
struct X11901Response : Response {
  static constexpr int TYPE_NUMBER = 0x11901;
  int blueprintId = 0;
  X11901Response() { msgType = TYPE_NUMBER; }
};

// Changes whether a blueprint is public and whether it is shown without its author.
struct X11902Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x11902;
  int blueprintId = 0;
  bool isPublic = false;
  bool isAnonymity = false;
  X11902Request() { msgType = TYPE_NUMBER; }
};

struct X11902Response : Response {
  static constexpr int TYPE_NUMBER = 0x11902;
  static constexpr int ERROR_100 = 11902100;
  X11902Response() { msgType = TYPE_NUMBER; }
};

// Deletes a blueprint.
struct X11903Request : Request {
  static constexpr int TYPE_NUMBER = 0x11903;
  int blueprintId = 0;
  X11903Request() { msgType = TYPE_NUMBER; }
};

struct X11903Response : Response {
  static constexpr int TYPE_NUMBER = 0x11903;
  static constexpr int ERROR_100 = 11903100;  // the blueprint was deleted already
  X11903Response() { msgType = TYPE_NUMBER; }
};

// Fetches one page of a list of blueprints.
struct X11904Request : Request {
  static constexpr int TYPE_NUMBER = 0x11904;
  int type = 0;
  int orderType = 0;
  int page = 0;
  X11904Request() { msgType = TYPE_NUMBER; }
};

struct X11904Response : Response {
  static constexpr int TYPE_NUMBER = 0x11904;
  List<Ref<PomBlueprint>> blueprintList = nullptr;
  X11904Response() { msgType = TYPE_NUMBER; }
};

// Fetches the blueprints with the given ids.
struct X11905Request : Request {
  static constexpr int TYPE_NUMBER = 0x11905;
  List<int> blueprintIds = nullptr;
  X11905Request() { msgType = TYPE_NUMBER; }
};

struct X11905Response : Response {
  static constexpr int TYPE_NUMBER = 0x11905;
  List<Ref<PomBlueprint>> blueprintList = nullptr;
  X11905Response() { msgType = TYPE_NUMBER; }
};

// Unlocks one more blueprint slot, paid in the currency `currencyType`.
struct X11907Request : Request {
  static constexpr int TYPE_NUMBER = 0x11907;
  int currencyType = 0;
  int agreedLevel = -1;  // level of blueprint slots that the player saw when agreeing to pay; -1 = any
  X11907Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the player's new level of blueprint slots.
struct X11907Response : Response {
  static constexpr int TYPE_NUMBER = 0x11907;
  int nowLevel = 0;
  X11907Response() { msgType = TYPE_NUMBER; }
};

// Adds a blueprint to the player's collection.
struct X11908Request : Request {
  static constexpr int TYPE_NUMBER = 0x11908;
  int blueprintId = 0;
  X11908Request() { msgType = TYPE_NUMBER; }
};

struct X11908Response : Response {
  static constexpr int TYPE_NUMBER = 0x11908;
  X11908Response() { msgType = TYPE_NUMBER; }
};

// Rates a blueprint up or down.
struct X11909Request : Request {
  static constexpr int TYPE_NUMBER = 0x11909;
  int blueprintId = 0;
  bool isLike = false;
  X11909Request() { msgType = TYPE_NUMBER; }
};

struct X11909Response : Response {
  static constexpr int TYPE_NUMBER = 0x11909;
  static constexpr int ERROR_100 = 11909100;  // the blueprint does not exist
  static constexpr int ERROR_101 = 11909101;  // the player has rated this blueprint already
  X11909Response() { msgType = TYPE_NUMBER; }
};

// Uploads a blueprint's thumbnail image.
struct X11910Request : Request {
  static constexpr int TYPE_NUMBER = 0x11910;
  int blueprintId = 0;
  Array<byte> blueprintImg;
  X11910Request() { msgType = TYPE_NUMBER; }
};

struct X11910Response : Response {
  static constexpr int TYPE_NUMBER = 0x11910;
  X11910Response() { msgType = TYPE_NUMBER; }
};

// Downloads a blueprint's thumbnail image.
struct X11911Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11911;
  int blueprintId = 0;
  X11911Request() { msgType = TYPE_NUMBER; }
};

struct X11911Response : Response {
  static constexpr int TYPE_NUMBER = 0x11911;
  static constexpr int ERROR_100 = 11911100;  // the blueprint has no thumbnail
  Array<byte> blueprintImg;
  X11911Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
