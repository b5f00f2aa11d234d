// The store that the game was installed from, its "channel".
#pragma once
#include <string>

namespace game {

namespace PellixStatic {

// ---- the channel
std::string AnySDK_Channel();  // the kind of account that this channel uses
bool isAnySdk();               // whether its accounts are reached through the broker
bool hasOwnExitDialog();       // whether the store shows its own dialog when the player quits
void sendPlayerToStore();      // sends the player's name and level to stores that want them

bool is_Channel_IOS();
bool is_Channel_GooglePlay();
bool is_Channel_Offical();
bool is_Channel_KuaiKan();
bool is_Channel_KuaiShou();  // for scripts
bool is_Channel_Meitu();
bool is_Channel_UC();
bool is_Channel_Mi();
bool is_Channel_HuaWei();
bool is_Channel_Baidu();
bool is_Channel_Oppo();
bool is_Channel_Anzhi();
bool is_Channel_Vivo();
bool is_Channel_MeiZu();
bool is_Channel_Meizu();
bool is_Channel_Sasa();
bool is_Channel_Lenovo();
bool is_Channel_IQIYI();
bool is_Channel_Bili();
bool is_Channel_Vod();
bool is_Channel_Tx();

}  // namespace PellixStatic

}  // namespace game
