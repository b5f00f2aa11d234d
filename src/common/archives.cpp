/*
 * Packs and unpacks single files with bzip2 or gzip, and folders of pictures as zip archives. The
 * single files are converted in memory and report failure as false. The zip functions throw
 * instead; they share the Archive class, which owns the library's handle and turns its errors into
 * failures. An archive that is written takes effect only with save; without it the changes are
 * dropped. What is unpacked has a limit in both halves.
 */
#include "common/archives.h"

#include <bzlib.h>
#include <zip.h>

#include <filesystem>
#include <memory>

#include "common/codecs.h"
#include "engine/closed/file_access.h"
#include "engine/host/files.h"
#include "engine/values/texts.h"

namespace game {

static constexpr size_t kLongestUnpacked = 256 << 20;  // a limit, because a few bytes can unpack to any length

// ---- single files

static std::string bzip2(std::string bytes) {
  constexpr int largestBlocks = 9;
  // For 1000000 bytes this makes room for 1010600. The call replaces length with the length really
  // used, to which the result is cut.
  auto length = unsigned(bytes.size() + bytes.size() / 100 + 600);  // always enough, as the library's manual says
  std::string packed(length, '\0');
  if (BZ2_bzBuffToBuffCompress(packed.data(), &length, bytes.data(), unsigned(bytes.size()), largestBlocks, 0, 0) !=
      BZ_OK)
    fail("bzip2 failed");
  return packed.substr(0, length);
}

static std::string bunzip2(std::string packed) {
  // The packed data doesn't tell its unpacked length, so the room grows from 1 MiB by four times
  // up to 256 MiB, five tries at most. Each try starts from the beginning. Only a lack of room is
  // worth another one; any other error ends the loop.
  for (size_t room = 1 << 20; room <= kLongestUnpacked; room *= 4) {
    std::string bytes(room, '\0');
    auto length = unsigned(room);
    const int result = BZ2_bzBuffToBuffDecompress(bytes.data(), &length, packed.data(), unsigned(packed.size()), 0, 0);
    if (result == BZ_OK) return bytes.substr(0, length);
    if (result != BZ_OUTBUFF_FULL) break;
  }
  fail("damaged bzip2");
}

using Conversion = std::string (*)(std::string);

static bool convertFile(const std::string& from, const std::string& to, ZipEnum kind, Conversion withBzip2,
                        Conversion withGzip) {
  Conversion convert = nullptr;
  if (kind == ZipEnum::BZIP2) convert = withBzip2;
  if (kind == ZipEnum::GZIP) convert = withGzip;
  auto bytes = Files::read(from);
  try {
    // The conversion is complete before the write begins, so damaged input leaves the target as it
    // was. An unknown kind has no conversion, and the result is false.
    return convert && bytes && Files::write(to, convert(*std::move(bytes)));
  } catch (const Failure&) {
    return false;
  }
}

bool ZipUtils::ZipFile(const std::string& srcFileName, const std::string& zipFileName, ZipEnum zipEnum) {
  return convertFile(srcFileName, zipFileName, zipEnum, bzip2, [](std::string bytes) { return gzip(bytes); });
}

bool ZipUtils::UnZipFile(const std::string& zipFileName, const std::string& unzipFileName, ZipEnum zipEnum) {
  return convertFile(zipFileName, unzipFileName, zipEnum, bunzip2,
                     [](std::string packed) { return gunzip(packed, kLongestUnpacked); });
}

// ---- archives

namespace {
class Archive {
 public:
  Archive(const std::string& path, int flags, const std::string& password)
      : path_(path), password_(password), zip_(zip_open(path.c_str(), flags, nullptr), zip_discard) {
    if (!zip_) fail(path + " can't be opened as an archive");
  }

  void add(const std::filesystem::path& file, int level) {
    // The library reads the file's contents only in zip_close, so the file must stay there until
    // save.
    zip_source_t* source = zip_source_file(zip_.get(), file.c_str(), 0, 0);
    const int64_t entry = source ? zip_file_add(zip_.get(), file.filename().c_str(), source, ZIP_FL_ENC_UTF_8) : -1;
    // The archive owns the source only once it has been added. After a failure it must be freed
    // here, before check throws. Entries carry the bare file name, so a second picture of the same
    // name from another folder makes the adding fail.
    if (entry < 0) zip_source_free(source);
    check(entry >= 0 && zip_set_file_compression(zip_.get(), entry, ZIP_CM_DEFLATE, level) == 0);
    if (password()) check(zip_file_set_encryption(zip_.get(), entry, ZIP_EM_TRAD_PKWARE, password()) == 0);
  }

  void save(const std::string& comment) {
    // The format keeps the length of the comment in 16 bits, so more than 65535 bytes would be cut
    // by the conversion.
    check(comment.size() <= UINT16_MAX && zip_set_archive_comment(zip_.get(), comment.data(), comment.size()) == 0);
    check(zip_close(zip_.get()) == 0);
    // A successful zip_close has freed the handle, and zip_discard mustn't get it again. If
    // closing fails, check throws before this line and the destructor discards the handle.
    static_cast<void>(zip_.release());
  }

  int64_t count() const { return zip_get_num_entries(zip_.get(), 0); }

  std::string nameOf(int64_t entry) const {
    const char* name = zip_get_name(zip_.get(), entry, 0);
    check(name);
    return name;
  }

  std::string read(int64_t entry) const {
    zip_stat_t about;  // checked first: the library leaks memory if it doesn't know the method
    check(zip_stat_index(zip_.get(), entry, 0, &about) == 0);
    if (!zip_compression_method_supported(about.comp_method, false) ||
        !zip_encryption_method_supported(about.encryption_method, false))
      fail(path_ + " is packed in an unknown way");
    const std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> file(
        zip_fopen_index_encrypted(zip_.get(), entry, 0, password()), zip_fclose);
    check(bool(file));
    std::string bytes;
    char piece[4096];
    while (const int64_t length = zip_fread(file.get(), piece, sizeof piece)) {
      // A negative length is an error of the library. The limit goes by the bytes that have really
      // come out, not by the size that the archive states.
      if (length < 0 || bytes.size() > kLongestUnpacked) fail(path_ + " is damaged");
      bytes.append(piece, size_t(length));
    }
    return bytes;
  }

 private:
  const char* password() const { return password_.empty() ? nullptr : password_.c_str(); }
  void check(bool good) const {
    if (!good) fail(path_ + ": " + zip_strerror(zip_.get()));
  }

  std::string path_, password_;
  std::unique_ptr<zip_t, void (*)(zip_t*)> zip_;
};
}  // namespace

void ZipUtils::ZipFiles(const std::string& topDirectoryName, const std::string& zipFileName, int compressionLevel,
                        const std::string& password, const std::string& comment) {
  // An existing archive is replaced, not extended. If a picture can't be added, the exception
  // skips save, and the old file stays.
  Archive archive(FileAccess::toWrite(zipFileName), ZIP_CREATE | ZIP_TRUNCATE, password);
  for (const auto& file : std::filesystem::recursive_directory_iterator(FileAccess::toRead(topDirectoryName)))
    if (file.is_regular_file() && file.path().extension() == ".jpg")
      archive.add(FileAccess::toRead(file.path()), compressionLevel);
  archive.save(comment);
}

void ZipUtils::UnZipFiles(const std::string& zipFileName, const std::string& unZipDirectory,
                          const std::string& password) {
  const Archive archive(FileAccess::toRead(zipFileName), ZIP_RDONLY, password);
  // Keeps everything up to the last slash: "out/photos/" stays whole, but "out/photos" gives
  // "out/". Without a slash it is empty, and the current folder is used below.
  const std::string root = unZipDirectory.substr(0, unZipDirectory.rfind('/') + 1);
  for (int64_t entry = 0; entry < archive.count(); ++entry) {
    const std::string path = replaced(archive.nameOf(entry), "\\", "/");
    const size_t nameBegins = path.rfind('/') + 1;
    // Dots in folder names become "$", so "../x/1.jpg" lands in "$$/x/" below the root instead of
    // beside it. The file's own name keeps its dots.
    const std::string folder = (root.empty() ? "./" : root) + replaced(path.substr(0, nameBegins), ".", "$");
    const std::string name = path.substr(nameBegins);
    // A path that ends in a slash is a folder and has no name. Otherwise plainName is asked first,
    // so a refused entry isn't even unpacked. The first failure ends the work, and the entries
    // before it stay on the disk.
    const bool written =
        name.empty() ? Files::makeFolders(folder) : plainName(name) && Files::write(folder + name, archive.read(entry));
    if (!written) fail(path + " can't be unpacked");
  }
}

}  // namespace game
