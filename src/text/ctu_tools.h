// Here an edition in traditional characters converts its texts and pictures, after replacing these functions by a
// patch. In this edition they change nothing. Jian: simplified, fan: traditional.
#pragma once
#include "engine/core/core.h"

namespace game {

class Node;

namespace CTUTools {

void tofan(Node* parent);                    // called for each new tree of widgets
std::string jiantofan(std::string temp);     // called for each text from a file or from the server
std::string imgnametofan(std::string name);  // of a picture with letters in it
std::string tojianti(std::string str);       // converts back, before a story looks up a name

bool ContainChinese(const std::string& input);  // for scripts

// ---- lists for such a patch. In the last three, each word is followed by its replacement.
extern const Array<std::string> ftsprnames;      // sprites with letters in them
extern const Array<std::string> taiwanci2;       // ci: words, as they are said in Taiwan; those of the interface
extern const Array<std::string> taiwanci;        // all others
extern const Array<std::string> taifancireturn;  // words that come out wrong if each character is converted by itself

}  // namespace CTUTools

}  // namespace game
