#include <map>

#include "api/store.h"
#include "defs/numbers/login_types.h"
#include "device/jni_handler.h"

namespace game::PellixStatic {

static int channel() { return JniHandler::getInstance()->getUserSource(); }

// Returns the kind of account that this channel uses, null if the store has no accounts of its own.
static const std::string* loginTypeOfChannel() {
  static const std::map<int, std::string> types = {
      {5, LOGIN_TYPE_ANZHI},       {14, LOGIN_TYPE_MEIZU},      {20, LOGIN_TYPE_OPPO},
      {23, LOGIN_TYPE_360},        {33, LOGIN_TYPE_VIVO},       {66, LOGIN_TYPE_XIAOMI},
      {108, LOGIN_TYPE_M4399},     {247, LOGIN_TYPE_MUZHIWAN},  {255, LOGIN_TYPE_UC},
      {368, LOGIN_TYPE_VIVO},      {442, LOGIN_TYPE_IQIYI},     {936, LOGIN_TYPE_BILIBILI},
      {994, LOGIN_TYPE_LENVO},     {101010, LOGIN_TYPE_VOD},    {110000, LOGIN_TYPE_BAIDU},
      {111548, LOGIN_TYPE_TAPTAP}, {160136, LOGIN_TYPE_TENTET}, {160160, LOGIN_TYPE_HUAWEI},
      {160628, LOGIN_TYPE_MEITU},  {160692, LOGIN_TYPE_KS},     {9000001, LOGIN_TYPE_KuaiKan},
      {9000002, LOGIN_TYPE_SASA}};
  const auto found = types.find(channel());
  return found == types.end() ? nullptr : &found->second;
}

std::string AnySDK_Channel() {
  const std::string* own = loginTypeOfChannel();
  return own ? *own : LOGIN_TYPE_ANYSDK;
}

bool isAnySdk() {
  const bool speaksForItself = is_Channel_UC() || is_Channel_Offical() || is_Channel_HuaWei() || is_Channel_KuaiKan();
  return loginTypeOfChannel() && !speaksForItself;
}

bool hasOwnExitDialog() {
  return is_Channel_UC() || is_Channel_Baidu() || is_Channel_Oppo() || is_Channel_Meizu() || is_Channel_Lenovo() ||
         is_Channel_Sasa() || is_Channel_Anzhi() || is_Channel_IQIYI() || is_Channel_Vivo() || is_Channel_Meitu() ||
         is_Channel_Bili() || is_Channel_Mi();
}

bool is_Channel_IOS() { return channel() == 1; }
bool is_Channel_GooglePlay() { return channel() == 2; }
bool is_Channel_Offical() { return channel() == 0 || channel() == 111548; }
bool is_Channel_KuaiKan() { return channel() == 9000001; }
bool is_Channel_KuaiShou() { return channel() == 160692; }
bool is_Channel_Meitu() { return channel() == 160628; }
bool is_Channel_UC() { return channel() == 255; }
bool is_Channel_Mi() { return channel() == 66; }
bool is_Channel_HuaWei() { return channel() == 160160; }
bool is_Channel_Baidu() { return channel() == 110000; }
bool is_Channel_Oppo() { return channel() == 20; }
bool is_Channel_Anzhi() { return channel() == 5; }
bool is_Channel_Vivo() { return channel() == 368 || channel() == 33; }
bool is_Channel_MeiZu() { return channel() == 14; }
bool is_Channel_Meizu() { return is_Channel_MeiZu(); }
bool is_Channel_Sasa() { return channel() == 9000002; }
bool is_Channel_Lenovo() { return channel() == 994; }
bool is_Channel_IQIYI() { return channel() == 442; }
bool is_Channel_Bili() { return channel() == 936; }
bool is_Channel_Vod() { return channel() == 101010; }
bool is_Channel_Tx() { return channel() == 160136; }

}  // namespace game::PellixStatic
