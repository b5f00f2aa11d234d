// Players' profile pictures. Whoever takes one from the cache gives it back once.
#pragma once
#include "api/callback.h"

namespace game {

struct Avatar;

namespace Avatars {

inline constexpr int TYPE_USER = 0, TYPE_FAMILY = 1;
inline constexpr int SIZE_BIG = 0, SIZE_MEDIUM = 1, SIZE_SMALL = 2;

Ref<Avatar> getAvatar(int userId, int type, int64_t last_modify_avatar_time, int location, int size, bool needRefresh);
void load(const Ref<Avatar>& avatar);  // now, and not only when it is first shown
void clear(const Ref<Avatar>& avatar);
void clearAll();

}  // namespace Avatars

namespace NetSender {

// From the device's copy if that will do, else from the server. `callobj` gets an `ImgNodeData`, or none. Unless
// `immediately`, nothing is loaded and `callint` hears after how many ms to ask again.
void sendGetAvatar(const Ref<Avatar>& avatar, int userId, int64_t last_modify_avatar_time, int position, int size,
                   bool needRefresh, bool forceLoadGif, bool immediately, callbackObj callobj, callbackInt callint);

// ---- the own slots: 0 holds a copy of the one that is shown. `callInt` hears of success, and of a failed upload
void sendUploadAvatar(const Array<byte>& data, int location, bool isGif, callbackInt callInt);
void sendChangeAvatar(int location, callbackInt callInt);
void sendDeleteAvatar(int location, callbackInt callInt);
void send_Avatar_RectRevise(int avatarFrameId, callbackInt callInt);  // the frame

}  // namespace NetSender

}  // namespace game
