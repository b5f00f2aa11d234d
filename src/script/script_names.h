// What a script is, its name says.
#pragma once
#include <string>

namespace game::ScriptNames {

inline const std::string none = "-1";  // in a table's row that has no script
inline const std::string tutorial = "tut_start";

inline bool teaches(const std::string& name) {
  return name.find("tut_") != name.npos || name.find("edu_") != name.npos;
}
inline bool isTutorial(const std::string& name) { return name.starts_with(tutorial); }
inline bool isLesson(const std::string& name) { return teaches(name) && !isTutorial(name); }

// As the server knows it.
inline std::string ofRecord(const std::string& file) {
  return file.ends_with(".lua") ? file.substr(0, file.rfind('.')) : file;
}
// Whoever left the game in the middle of it has its record, but hasn't been through it.
bool isFinished(const std::string& script);

}  // namespace game::ScriptNames
