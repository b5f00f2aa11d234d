// The name of a script tells its kind.
#pragma once
#include <string>

namespace game::ScriptNames {

inline const std::string none = "-1";  // in table rows that have no script
inline const std::string tutorial = "tut_start";
inline const std::string familyLesson = "tut_family";  // for the founder of a family, in the village

inline bool teaches(const std::string& name) {
  return name.find("tut_") != name.npos || name.find("edu_") != name.npos;
}
inline bool isTutorial(const std::string& name) { return name.starts_with(tutorial); }
inline bool isLesson(const std::string& name) { return teaches(name) && !isTutorial(name); }

// Returns the name by which the server knows the script.
inline std::string ofRecord(const std::string& file) {
  return file.ends_with(".lua") ? file.substr(0, file.rfind('.')) : file;
}
// Whether the player has been through the script. A record isn't enough: a player who has left in the middle has one,
// too.
bool isFinished(const std::string& script);

}  // namespace game::ScriptNames
