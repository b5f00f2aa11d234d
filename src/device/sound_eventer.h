// Sound effects that many screens use, named after their purpose.
#pragma once
#include <string>

#include "engine/scene/node.h"

namespace game::SoundEventer {

inline std::string snd_but_Click = "btn_bubble2", snd_btn_normal2 = "btn_bubble2", snd_but_Close = "btn_close",
                   snd_btn_deselect = "btn_deselect", snd_dont_allow = "dont_allow";
inline std::string snd_reward_get = "get_reward", snd_get_item = "get_reward", snd_casher = "casher",
                   snd_open_box = "open_box", snd_cafe_lup = "cafe_lup", snd_potion_use = "use_potion";
inline std::string snd_pk_start = "pk_start", snd_pk_lose = "pk_lose", snd_pk_win = "pk_win";  // duels
inline std::string snd_cooking = "cooking", snd_dish_finish = "dish_finish", snd_tip_finish = "dish_finish",
                   snd_dish_lup = "dish_lup_success", snd_Menu_Finish0 = "dish_finish_0",
                   snd_Menu_Finish1 = "dish_finish_1", snd_Menu_Finish2 = "dish_finish_2";
inline std::string snd_msg_new = "new_msg", snd_privatemsg = "new_private_msg";
inline std::string snd_roll_open_box = "roll_open_box", snd_roll_sp_item = "roll_sp_item",
                   snd_roll_sp_staff = "roll_sp_staff",
                   snd_roll_normal = "roll_normal";  // recruitment; one is for scripts
inline std::string snd_combine_start = "combine_start", snd_combine_dot = "combine_dot",
                   snd_combine_finish = "combine_finish";  // training

// ---- sounds of nodes that are pressed
void add_But_ClickSound(Node* obj);
void add_But_ClickClose(Node* obj);
void add_Item_SelectSound(Node* obj);

// ---- playing a sound now
void play(const std::string& name);      // plays any effect; does nothing before the sound player exists
void play_tap(const std::string& name);  // for sounds that come very often: each has a slightly different pitch
void play_coins();                       // one coin lands; in a quick series each sounds a little higher
inline void play_Tab() { play_tap(snd_btn_normal2); }
inline void play_reward_get() { play(snd_reward_get); }
inline void play_cafe_lup() { play(snd_cafe_lup); }
inline void play_potion_use() { play(snd_potion_use); }
inline void play_pk_start() { play(snd_pk_start); }
inline void play_pk_lose() { play(snd_pk_lose); }
inline void play_pk_win() { play(snd_pk_win); }
inline void play_dish_finish() { play(snd_dish_finish); }
inline void play_cooking() { play(snd_cooking); }  // for scripts
inline void play_msg_new() { play(snd_msg_new); }
inline void play_dish_lupSuccess() { play(snd_dish_lup); }  // for scripts
inline void play_fctFinish() { play(snd_tip_finish); }

}  // namespace game::SoundEventer
