// For developers: puts the text of a story together from patterns of its lines. `hello` is the frame that every script
// has.
#pragma once
#include "engine/scene/node.h"

namespace game {

class CreateScriptLayer : public Component {
 public:
  static inline Ptr<CreateScriptLayer> instance;

  std::string getchangebg(int ground) const;
  std::string getaddnpc(int id, int replacedId, int clothesId, int faceId, int headId, bool showsClothes,
                        bool showsFace, bool showsHead, bool awakened) const;
  std::string getremovenpc(int id) const;
  std::string getshowdialog(const std::string& name, int id, int motion, const std::string& text) const;
  void runhello();  // for scripts; fills `hello` with a sample

  void onCreate() override { instance = this; }

  std::string hello = skeleton();
  std::string changebg = "mission:changeBG('bg${bgid}',0)\n";
  std::string addnpc = "mission:addNPC(${id},${rpid},${cid},${fid},${hid},${cv},${fv},${hv},${wup})\n";
  std::string removenpc = "mission:removeNPC(${id})\n";
  std::string showdialog = "mission:showDialog('${npcname}',${npcid},-1,${npcagid},-1,'${npcdh}')\n";

 private:
  static std::string skeleton();
};

}  // namespace game
