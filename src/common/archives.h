// Packs single files, and folders of pictures into archives. What these functions write is complete or not there at
// all.
#pragma once
#include <string>

namespace game {

enum class ZipEnum { BZIP2, GZIP };

namespace ZipUtils {

bool ZipFile(const std::string& srcFileName, const std::string& zipFileName, ZipEnum zipEnum);      // for scripts
bool UnZipFile(const std::string& zipFileName, const std::string& unzipFileName, ZipEnum zipEnum);  // for scripts

// Packs all "*.jpg" in and below the folder, by their names without folders. Level 0 is the usual compression. Throws
// after a failure, like UnZipFiles().
void ZipFiles(const std::string& topDirectoryName, const std::string& zipFileName, int compressionLevel,
              const std::string& password, const std::string& comment);  // for scripts
// `unZipDirectory` ends in "/". In the names of folders below it "." becomes "$", so that no entry leads out.
// for scripts
void UnZipFiles(const std::string& zipFileName, const std::string& unZipDirectory, const std::string& password);

}  // namespace ZipUtils

}  // namespace game
