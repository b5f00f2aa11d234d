#include "common/game_settings.h"

namespace game {

const SettingTable gameSettings = {
    {"", nullptr, "", "", "The server to join instead of the one inside the game; --server is the short way:"},
    {"login_server", &kText, "HOST", "", "where to ask for the list of servers"},
    {"backup_login_server", &kText, "HOST", "", "where to ask if the first one doesn't answer"},
    {"login_port", &kPort, "N", "", "TCP port of both; without it 7050"},
    {"login_server_abroad", &kText, "HOST", "", "the first one in the edition for other countries, for scripts"},
    {"backup_login_server_abroad", &kText, "HOST", "", "the second one there"},

    {"", nullptr, "", "", "New accounts:"},
    {"registration_password", &kText, "PASSWORD", "",
     "for accounts of visitors and of outside services; without it the game\n"
     "invents one"},
    {"registration_email", &kText, "TEXT", "", "sent with every registration"},

    {"", nullptr, "", "", "The device that the game finds:"},
    {"system_memory", &kNumber, "MB", "", "its memory; up to 2499 the game uses pictures of half the size"},
    {"fringe_screen", &kText, "true", "", "the display has a notch"},
    {"place", &kText, "LATITUDE,LONGITUDE", "", "where it is"},
    {"microphone_file", &kText, "FILE.ogg", "", "replaces the microphone"},
    {"photo_folder", &kText, "DIR", "",
     "for the picture with a visitor's account name; without it \"photos\" in the\n"
     "player's folder"},
    {"picture_folder", &kText, "DIR", "",
     "where 更换头像 (change the profile picture) looks for your own pictures;\n"
     "without it \"pictures\" in the player's folder"},
    {"sdk_version", &kNumber, "N", "", "version of its system; up to 20 the game shows no agreement at the start"},

    {"", nullptr, "", "", "The edition of the game:"},
    {"user_source", &kNumber, "N", "", "number of the app store from which the game pretends to come"},
    {"version_code", &kNumber, "N", "", "version that the game reports to servers"},
    {"package_name", &kText, "TEXT", "", "name of the app that it reports at a login"},
    {"developer", &kText, "true", "", "turns on the developers' keys"},

    {"", nullptr, "", "", "Outside services:"},
    {"weather_service", &kText, "URL", "", "for the weather; without it the game's server provides it"},
    {"weather_keys", &kText, "KEY,KEY", "", "its keys; each request uses any of them"},
    {"avatar_host", &kText, "HOST", "",
     "https server of the random profile pictures, /avatar-anime/0.jpg to 6167.jpg;\n"
     "without it the game uses its own"},
    {"official_chat_name", &kText, "TEXT", "",
     "the game's account at a chat service, for activities that ask to follow it"},
    {"official_blog_id", &kText, "TEXT", "", "the same at a blog service"},
    {"service_number", &kText, "N", "", "the group chat that the cover offers, if the server turns this on"},
    {"customer_service", &kText, "TEXT", "",
     "name and number, for players who forgot their password and have no bound\n"
     "phone"},
    {"des_key", &kText, "TEXT", "", "8 characters, for patches that exchange DES-encrypted data with other programs"},
    {"des_iv", &kText, "TEXT", "", "8 characters for the same"},

    {"", nullptr, "", "",
     "Your ids at outside account services. Use the same one on all your machines to reach the same account; without\n"
     "it each installation has an id of its own:"},
    {"test_login_qq", &kText, "ID", "", "QQ"},
    {"test_login_weixin", &kText, "ID", "", "WeChat"},
    {"test_login_weibo", &kText, "ID", "", "Weibo"},
    {"test_login_gg", &kText, "ID", "", "Google"},
    {"test_login_fb", &kText, "ID", "", "Facebook"},
    {"test_login_hw", &kText, "ID", "", "Huawei"},
    {"test_login_uc", &kText, "ID", "", "UC"},
    {"test_login_anysdk", &kText, "ID", "", "a service that connects many stores"},
    {"test_nick_name", &kText, "TEXT", "", "your name at all of them"},
};

}  // namespace game
