// The services where players can have their accounts, as a login names them.
#pragma once
#include <string>

namespace game::PellixStatic {

inline const std::string LOGIN_TYPE_NORMAL = "";      // name and password
inline const std::string LOGIN_TYPE_DEVICEID = "DI";  // a visitor without an account, recognised by the device
inline const std::string LOGIN_TYPE_ANYSDK = "AS";    // through the broker that speaks for many stores
inline const std::string LOGIN_TYPE_WX = "WX", LOGIN_TYPE_WB = "WB", LOGIN_TYPE_QQ = "QQ", LOGIN_TYPE_TWITTER = "TT",
                         LOGIN_TYPE_FACEBOOK = "FB", LOGIN_TYPE_GOOGLE = "GG", LOGIN_TYPE_APPLE = "AP",
                         LOGIN_TYPE_XIAOMI = "MI", LOGIN_TYPE_UC = "UC", LOGIN_TYPE_360 = "QH", LOGIN_TYPE_BAIDU = "BD",
                         LOGIN_TYPE_TENTET = "TX", LOGIN_TYPE_OPPO = "OP", LOGIN_TYPE_BILIBILI = "BI",
                         LOGIN_TYPE_VIVO = "VV", LOGIN_TYPE_KuaiKan = "KK", LOGIN_TYPE_HUAWEI = "HW",
                         LOGIN_TYPE_TAPTAP = "TP", LOGIN_TYPE_MEIZU = "MZ", LOGIN_TYPE_MEITU = "MT",
                         LOGIN_TYPE_LENVO = "LX", LOGIN_TYPE_MUZHIWAN = "MW", LOGIN_TYPE_SASA = "SA",
                         LOGIN_TYPE_ANZHI = "AZ", LOGIN_TYPE_KS = "KS", LOGIN_TYPE_M4399 = "MF",
                         LOGIN_TYPE_IQIYI = "IQ", LOGIN_TYPE_VOD = "EY";  // some for scripts

}  // namespace game::PellixStatic
