#include "common/game_settings.h"

namespace game {

const SettingTable gameSettings = {
    // ---- the server that it joins
    {"login_server", &kText},
    {"backup_login_server", &kText},
    {"login_server_abroad", &kText},
    {"backup_login_server_abroad", &kText},
    {"login_port", &kPort},
    {"registration_password", &kText},
    {"registration_email", &kText},

    // ---- the device that it finds
    {"system_memory", &kNumber},
    {"user_source", &kNumber},
    {"version_code", &kNumber},
    {"sdk_version", &kNumber},
    {"package_name", &kText},
    {"fringe_screen", &kText},
    {"microphone_file", &kText},
    {"photo_folder", &kText},
    {"picture_folder", &kText},
    {"place", &kText},

    // ---- other services
    {"des_key", &kText},
    {"des_iv", &kText},
    {"weather_service", &kText},
    {"weather_keys", &kText},
    {"official_chat_name", &kText},
    {"official_blog_id", &kText},
    {"service_number", &kText},
    {"avatar_host", &kText},
    {"customer_service", &kText},
    {"test_login_qq", &kText},
    {"test_login_weixin", &kText},
    {"test_login_weibo", &kText},
    {"test_login_gg", &kText},
    {"test_login_fb", &kText},
    {"test_login_hw", &kText},
    {"test_login_uc", &kText},
    {"test_login_anysdk", &kText},
    {"test_nick_name", &kText},

    {"developer", &kText},  // "true" turns on the developers' keys
};

}  // namespace game
