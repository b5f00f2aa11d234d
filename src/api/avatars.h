// Players' profile pictures. Each picture taken from the cache has to be given back once, by clear().
#pragma once
#include "api/callback.h"

namespace game {

struct Avatar;

namespace Avatars {

inline constexpr int TYPE_USER = 0, TYPE_FAMILY = 1;
inline constexpr int SIZE_BIG = 0, SIZE_MEDIUM = 1, SIZE_SMALL = 2;

Ref<Avatar> getAvatar(int userId, int type, int64_t last_modify_avatar_time, int location, int size, bool needRefresh);
void load(const Ref<Avatar>& avatar);  // loads the picture now, instead of when it is first shown
void clear(const Ref<Avatar>& avatar);
void clearAll();

}  // namespace Avatars

namespace NetSender {

// Loads a picture from the device's copy if that is good enough, else from the server. `callobj` gets an `ImgNodeData`,
// or null. Without `immediately` nothing is loaded, and `callint` gets the ms after which to ask again.
void sendGetAvatar(const Ref<Avatar>& avatar, int userId, int64_t last_modify_avatar_time, int position, int size,
                   bool needRefresh, bool forceLoadGif, bool immediately, callbackObj callobj, callbackInt callint);

// ---- the player's own picture slots. Slot 0 has a copy of the picture in use. `callInt` gets SUCCESS or FAILED
void sendUploadAvatar(const Array<byte>& data, int location, bool isGif, callbackInt callInt);
void sendChangeAvatar(int location, callbackInt callInt);
void sendDeleteAvatar(int location, callbackInt callInt);
void send_Avatar_RectRevise(int avatarFrameId, callbackInt callInt);  // sets the frame around the picture

}  // namespace NetSender

}  // namespace game
