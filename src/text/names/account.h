// Texts of the cover, of accounts and of settings.
#pragma once
#include "text/names/text_of.h"

namespace game {

// The cover, logging in, registering and updates.
enum class CoverText {
  loggingIn = 105,
  registering = 106,
  changingPassword = 110,
  phoneHint = 203,
  passwordHint = 204,
  userAgreement = 206,
  oddPhone = 300,
  oddPassword = 301,
  connected = 502,
  fetchingList = 503,
  comparingFiles = 504,
  fetchingFiles = 506,
  confirm = 701,
  leaveGame = 702,
  connecting = 900,
  tapToBegin = 902,
  offerUpdate = 1100,
  noDeviceId = 1200,
  enterPhone = 1201,
  enterPassword = 1202,
  enterPasswordAgain = 1203,
  enterCode = 1204,
  getCode = 1205,
  getCodeAgain = 1206,
  enterAccount = 1207,
  demandUpdate = 1300
};
inline const TextRows& listOf(CoverText) { return Lan::cover; }

// Results of registrations and logins.
enum class LoginText {
  deviceRefusals = 0,
  deviceRefused = 4,
  accountRefusals = 100,
  wronglyBanned = 110,
  accountRefused = 111,
  loggedIn = 200,
  wrongPassword = 201,
  maintenance = 202,
  otherVersion = 203
};
inline const TextRows& listOf(LoginText) { return Lan::netErrorCode; }

enum class PasswordText { changed, noSuchUser, wrongOldOne, wrongNewOne, wrongCode, expiredCode };
inline const Texts& listOf(PasswordText) { return Lan::changepwd; }

// Binding a phone or another service.
enum class PhoneText { bound, wrongCode, expiredCode, phoneIsTaken, hasPhone, serviceIsTaken, bind };
inline const Texts& listOf(PhoneText) { return Lan::bindPhone; }

// Asking for a code by text message.
enum class CodeText { sent, phoneIsTaken, codeStillHolds, oddPhone };
inline const Texts& listOf(CodeText) { return Lan::getveriCode; }

// Real names, and the hours of minors.
enum class RealNameText {
  oddNumber,
  oddName,
  submitted,
  neededToPlay,
  certifyAgain,
  notAtThisHour,
  isAdult,
  notCertified,
  isMinor,
  nothingChanged
};
inline const Texts& listOf(RealNameText) { return Lan::certification; }

// Settings, a player's name and picture, and the buttons of a player's card.
enum class SettingText {
  reallyBlock,
  notAFriend,
  reallyReport,
  handle,
  reply,
  changePassword,
  incomplete = 8,
  reallyLogOut,
  renameForCrystals,
  renameWithCard,
  oddAddress,
  follow,
  giveFlowers,
  shelves,
  visit,
  choosePictureFirst,
  isBound,
  randomPicture,
  ownPicture,
  usePicture,
  passwordsDiffer,
  nameTooLong,
  sensitiveWord,
  deleteAccount,
  whatDeletionMeans,
  reallyDelete,
  doDelete
};
inline const Texts& listOf(SettingText) { return Lan::setting; }

}  // namespace game
