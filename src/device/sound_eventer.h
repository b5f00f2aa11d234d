// The effects that many screens use, by what they stand for.
#pragma once
#include "device/button_sounds.h"

namespace game::SoundEventer {

inline const std::string snd_but_Click = "btn_bubble2", snd_btn_normal2 = "btn_bubble2", snd_but_Close = "btn_close",
                         snd_btn_deselect = "btn_deselect", snd_dont_allow = "dont_allow";
inline const std::string snd_reward_get = "get_reward", snd_get_item = "get_reward", snd_casher = "casher",
                         snd_open_box = "open_box", snd_cafe_lup = "cafe_lup", snd_potion_use = "use_potion";
inline const std::string snd_pk_start = "pk_start", snd_pk_lose = "pk_lose", snd_pk_win = "pk_win";  // duels
inline const std::string snd_cooking = "cooking", snd_dish_finish = "dish_finish", snd_tip_finish = "dish_finish",
                         snd_dish_lup = "dish_lup_success", snd_Menu_Finish0 = "dish_finish_0",
                         snd_Menu_Finish1 = "dish_finish_1", snd_Menu_Finish2 = "dish_finish_2";
inline const std::string snd_msg_new = "new_msg", snd_privatemsg = "new_private_msg";
inline const std::string snd_roll_open_box = "roll_open_box", snd_roll_sp_item = "roll_sp_item",
                         snd_roll_sp_staff = "roll_sp_staff", snd_roll_normal = "roll_normal";  // recruitment
inline const std::string snd_combine_start = "combine_start", snd_combine_dot = "combine_dot",
                         snd_combine_finish = "combine_finish";  // training

// ---- heard when a finger goes down on the node
inline void add_But_ClickSound(Node* obj) { ButtonSounds::addClick(obj); }
inline void add_But_ClickClose(Node* obj) { ButtonSounds::addClose(obj); }
inline void add_Item_SelectSound(Node* obj) { ButtonSounds::add(obj, snd_btn_deselect); }

// ---- heard now
inline void play_Tab() { ButtonSounds::playNow(snd_btn_normal2); }
inline void play_reward_get() { ButtonSounds::playNow(snd_reward_get); }
inline void play_cafe_lup() { ButtonSounds::playNow(snd_cafe_lup); }
inline void play_potion_use() { ButtonSounds::playNow(snd_potion_use); }
inline void play_pk_start() { ButtonSounds::playNow(snd_pk_start); }
inline void play_pk_lose() { ButtonSounds::playNow(snd_pk_lose); }
inline void play_pk_win() { ButtonSounds::playNow(snd_pk_win); }
inline void play_dish_finish() { ButtonSounds::playNow(snd_dish_finish); }
inline void play_cooking() { ButtonSounds::playNow(snd_cooking); }
inline void play_msg_new() { ButtonSounds::playNow(snd_msg_new); }
inline void play_dish_lupSuccess() { ButtonSounds::playNow(snd_dish_lup); }
inline void play_fctFinish() { ButtonSounds::playNow(snd_tip_finish); }

}  // namespace game::SoundEventer
