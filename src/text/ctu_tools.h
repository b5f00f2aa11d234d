// Where an edition in traditional script converts its texts and pictures. Ours changes nothing: such an edition
// replaces these by a patch. Jian: simplified, fan: traditional.
#pragma once
#include <string>

namespace game {

class Node;

namespace CTUTools {

void tofan(Node* parent);                    // a tree of widgets that was just made
std::string jiantofan(std::string temp);     // a text read from a file or from the server
std::string imgnametofan(std::string name);  // of a picture with letters in it

}  // namespace CTUTools

}  // namespace game
