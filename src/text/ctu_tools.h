// Where an edition in traditional script converts its texts and pictures. Ours changes nothing: such an edition
// replaces these by a patch. Jian: simplified, fan: traditional.
#pragma once
#include "engine/core/core.h"

namespace game {

class Node;

namespace CTUTools {

void tofan(Node* parent);                    // a tree of widgets that was just made
std::string jiantofan(std::string temp);     // a text read from a file or from the server
std::string imgnametofan(std::string name);  // of a picture with letters in it
std::string tojianti(std::string str);       // back again, before a story looks a name up

bool ContainChinese(const std::string& input);  // for scripts

// ---- for such a patch. In the last three each word is followed by the one that takes its place
extern const Array<std::string> ftsprnames;      // sprites with letters in them
extern const Array<std::string> taiwanci2;       // ci: words, as they are said in Taiwan; those of the interface
extern const Array<std::string> taiwanci;        // all others
extern const Array<std::string> taifancireturn;  // what comes out wrong character by character

}  // namespace CTUTools

}  // namespace game
