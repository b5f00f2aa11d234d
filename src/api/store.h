// The store that the game was installed from, its "channel".
#pragma once
#include <string>

namespace game {

namespace PellixStatic {

// ---- the channel
std::string AnySDK_Channel();  // the kind of its accounts
bool isAnySdk();               // they are reached through the broker
bool hasOwnExitDialog();       // it wants to see a player off itself
void tellStoreOfPlayer();      // who he is and his level, if it wants to know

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
