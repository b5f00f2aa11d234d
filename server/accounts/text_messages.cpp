#include "server/accounts/text_messages.h"

#include <openssl/rand.h>

#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"
#include "net/checksum.h"
#include "protocol/account.h"
#include "server/answers.h"
#include "server/core/limits.h"
#include "server/core/transaction.h"
#include "server/records/sent_code.h"
#include "server/server.h"

namespace game::server {

static constexpr int64_t kCodeLasts = 10 * kMinute;
static constexpr Budget kTriesForACode{.atOnce = 20, .refill = kCodeLasts / 20},
    kCodesADay{.atOnce = 10, .refill = kDay / 10}, kCodesAMinute{.atOnce = 1, .refill = kMinute};
static constexpr int kMostTries = 1000, kMostCodesADay = 50;  // for each phone, from all addresses together

static const Shared<SentCode> sentCodes("sent code");  // by phone number

static bool isPhoneNumber(const std::string& text) {
  constexpr size_t shortest = 6, longest = 15;
  return text.size() >= shortest && text.size() <= longest && text.find_first_not_of("0123456789") == text.npos;
}

static std::string folderOfMessages() { return Server::running()->folder + "text_messages/"; }
static std::string messageTo(const std::string& phone) { return folderOfMessages() + phone + ".txt"; }

static std::string sealOf(const std::string& phone, const std::string& code) {
  return checksumOf(Credentials::own("server codes") + phone + ":" + code);
}

// Returns six digits that nobody can predict. `Random` wouldn't do: its next number follows from the last ones.
static std::string newCode() {
  constexpr uint64_t sixDigits = 1'000'000;
  uint64_t number = 0;
  if (RAND_bytes(reinterpret_cast<unsigned char*>(&number), sizeof number) != 1)
    fail("the system has no random numbers");
  return std::to_string(sixDigits + number % sixDigits).substr(1);
}

static void leaveMessage(const std::string& phone, const std::string& code) {
  const std::string text = "【绒铃纪事】验证码 " + code + "，十分钟内有效。请不要告诉别人。\n";
  if (!Files::makeFolders(folderOfMessages()) || !Files::writePrivate(messageTo(phone), text))
    fail("can't write a text message to " + folderOfMessages());
  Log::write(Log::normal, "server: wrote a text message to " + folderOfMessages());
}

// Whether a code should be sent. A typed name can look like a phone number, but whoever has that phone has no right to
// the account.
static bool isCodeDue(const Caller& caller, const X10104Request& request) {
  const Account* owner = playerNamed(request.phone);
  switch (request.smsType) {
    case SmsType::registering: return !owner;
    case SmsType::newPassword: return owner && owner->data->reg_phone == request.phone;
    case SmsType::binding:
      need(caller.userId != 0, Response::ERROR_NEED_RELOGIN);
      return !owner || owner->id == caller.userId;
    default: refuse(Response::ERROR_WRONG_PARAM);
  }
}

// The reply doesn't say whether a code was sent. Otherwise anybody could find out which phones have accounts.
static void sendCode(Caller& caller, X10104Request& request, X10104Response&) {
  need(isPhoneNumber(request.phone), X10104Response::ERROR_NO_PHONE);
  const bool isDue = isCodeDue(caller, request);
  need(spend({"code", request.smsType, request.phone, caller.address}, kCodesAMinute), X10104Response::ERROR_TOO_SOON);
  need(caller.isInside || spend({"codes", caller.address}, Limits::textMessages()), X10104Response::ERROR_TOO_SOON);
  need(spend({"codes", request.phone, caller.address}, kCodesADay), X10104Response::ERROR_TOO_SOON);
  if (!isDue) return;
  SentCode& sent = sentCodes.findOrAdd(request.phone);
  if (dayOf(sent.time) != today()) sent.sentThatDay = 0;
  need(++sent.sentThatDay <= kMostCodesADay, X10104Response::ERROR_TOO_SOON);
  const std::string code = newCode();
  sent.seal = sealOf(request.phone, code);
  sent.smsType = request.smsType;
  sent.time = Clock::now();
  sent.wrongTries = 0;
  sent.isUsed = false;
  Transaction::current().atCommit([phone = request.phone, code] { leaveMessage(phone, code); });
}

// Without the right code the result doesn't depend on whether the phone was sent one.
CodeIs useCode(const std::string& by, const std::string& phone, int smsType, const std::string& code) {
  const Ref<SentCode> sent = sentCodes.find(phone);
  if (!spend({"tries", phone, by}, kTriesForACode)) return CodeIs::tooOld;
  if (!sent || sent->smsType != smsType) return CodeIs::wrong;
  if (sent->seal != sealOf(phone, trimmed(code))) {
    ++sent->wrongTries;
    return CodeIs::wrong;
  }
  if (Clock::now() - sent->time >= kCodeLasts || sent->wrongTries >= kMostTries) return CodeIs::tooOld;
  if (sent->isUsed) return CodeIs::used;
  sent->isUsed = true;
  Transaction::current().atCommit([phone] { Files::remove(messageTo(phone)); });
  return CodeIs::right;
}

static const Answers textMessages = {
    serve(sendCode),
    when(Moment::deleted, [](Account& account) { sentCodes.remove(account.data->reg_phone); }),
};

}  // namespace game::server
