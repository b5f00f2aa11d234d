// Game servers, and the notices and chat groups that they list.
#pragma once
#include "defs/reading/resource_check.h"
#include "engine/scene/values.h"

namespace game {

class Texture;

// A piece of a notice: a text, a picture or a progress bar.
struct CommonContent : Record {
  static constexpr int TYPE_TXT = 0, TYPE_IMG = 1, TYPE_PROGRESS_BAR = 2, TYPE_PROGRESS_BAR_WITH_SCALE = 3;
  static inline const std::string DEFAULT = "default", MATCH_PARENT = "match_parent";  // the second one for scripts

  int type = TYPE_TXT;
  std::string content;
  Ref<Texture> img;  // null until it is loaded
  Rect rect;
  std::string scale = DEFAULT;
  int min = 0, max = 0;  // range of a progress bar; stored, no effect
  List<int> splits;

  bool isLoaded() const { return type != TYPE_IMG || img; }
};

// The name under which the login reply contains the id of the newest notice (`serverParamName`).
inline constexpr const char* kNewestNotice = "newest_notice";

// A notice of the operators to the players.
struct NoticeBean : PomBaseBean {
  int id = 0;
  std::string title;
  int64_t date = 0;  // when the notice was published
  std::string content;
  std::string team = "运营团队";  // the team that has signed the notice; stored, no effect
  int64_t end_date = 0;           // until when the notice is shown

  std::string getTitle(int language) const { return title; }  // ignores `language`, as each notice has only one
  std::string getContent(int language) const { return content; }

  // ---- pieces, written as <type=txt,txtContent=...> and <type=img,imgUrl=...,x=0,y=0,w=100,h=100>
  void parse(int language);
  List<Ref<CommonContent>> getContents() const { return contents; }
  bool isLoaded() const { return loaded; }
  void setLoaded(bool flag) { loaded = flag; }
  bool loadFinished() const;  // whether all pictures of the notice are loaded

 private:
  bool loaded = false;
  List<Ref<CommonContent>> contents;
};

// A game server in the list.
struct ServerDefBean : PomBaseBean {
  static constexpr int STATUS_NORMAL = 0;
  static constexpr int STATUS_UNDER_MAINTAIN = 1;
  static constexpr int DYNAMIC_UPDATE_OPEN = 0;
  static constexpr int DYNAMIC_UPDATE_CLOSE = 1;

  int Id = 1;
  std::string Name = "PVH2-EP-LOCAL";
  std::string Info;
  std::string server_url = "127.0.0.1";  // address for iOS
  std::string Host = "127.0.0.1";        // address for all other platforms: an IP address or a URL
  int Port = 6000;                       // has no effect: the game connects to `logic_port`
  int RetryTime = 0;
  bool single = false;
  int ping = INT32_MAX;     // how long the server took to answer, in ms; measured by the game
  int onlines = 0;          // how many players are online; the server reports it
  int limit = 500;          // how many players the server admits at once; the server reports it
  int min_version = 0;      // the oldest version of the game that may log in
  int max_version = 99999;  // the newest version of the game
  std::string newVersionUrl;
  int lan_type = 1;
  int lan_range = -1;
  int logic_port = 6000;                // port for the connection of the game (TCP)
  int info_port = 6002;                 // port at which the game asks for the number of players (HTTP)
  std::string new_version_android_own;  // the address where Android players get a new version
  std::string new_version_ios;          // the address where iOS players get a new version
  List<int> source;                     // stores whose players may use this server
  int status = 0;                       // `STATUS_NORMAL` or `STATUS_UNDER_MAINTAIN`; stored, no effect
  int group = 0;
  int64_t reinstate_time = 0;
  int dynamic_update = 0;
  bool isQQServiceEnable = false;
  bool isShareCallbackEnable = false;
  int qqServiceAvailableMaxVersion = 0;
  bool isIosRate = true;
  std::string version_control_Info;  // what players with a wrong version are told
  bool isOpenShare = false;
  List<Ref<NoticeBean>> noticeList;  // notices that the cover shows

  std::string getServerUrl(bool isIOS) const { return isIOS ? server_url : Host; }
  bool available(int source2) const { return source2 == -1 || source.contains(source2); }
  void clear() {
    Name = Info = server_url = Host = newVersionUrl = new_version_android_own = new_version_ios = "";
    noticeList.clear();
    source.clear();
  }
};

// Switches and ports. The game doesn't use this record.
struct ServerSettingBean : PomBaseBean {
  bool staffListEasterEggOn = false;
  bool staffDetailsPicOn = false;
  int logic_server_port = 0;
  int info_server_port = 0;
};

// A group chat outside the game.
struct QQGroupBean : PomBaseBean {
  static constexpr int STATUS_OPEN = 0;
  static constexpr int STATUS_HOT = 1;
  static constexpr int STATUS_FULL = 2;
  static constexpr int STATUS_CLOSE = 3;

  std::string name;
  std::string info;
  int groupIcon = 0;
  int number = 0;               // number of the QQ group
  std::string groupKeyAndroid;  // key with which Android players join the group
  std::string groupKeyIOS;      // key with which iOS players join the group; stored, no effect
  int groupMember = 0;
  int groupMemberLimit = 0;
  int groupStatus = 0;  // one of the `STATUS_` constants; stored, no effect
};

}  // namespace game
