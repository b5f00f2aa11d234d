// Files that games download when they start, and logs that they send by themselves.
#include "common/installation.h"
#include "protocol/servers.h"
#include "server/answers.h"
#include "server/server.h"
#include "server/settings.h"

namespace game::server {

static ResCheckList allFiles() {
  ResCheckList entries;
  for (const auto& [path, file] : Server::running()->published.files()) entries.add(file.entry);
  return entries;
}

static void sendChangedFiles(Caller&, CheckResRequest& request, CheckResResponse& reply) {
  reply.newVersionUrl = hostSetting("update_address");
  need(request.mainVersion >= hostNumber("min_version"), CheckResResponse::TOO_OLD);
  std::map<std::pair<int, std::string>, std::string> checksums;
  for (const auto& record : request.resList) checksums[{record->type, record->name}] = record->md5;
  reply.expiredRes =
      rowsWith(allFiles(), [&](const ResCheckBean& ours) { return checksums[{ours.type, ours.name}] != ours.md5; });
}

// Sends only files that are in the list, so no path from a request is ever used on the disk.
static void giveBytes(Caller&, DownloadResRequest& request, DownloadResResponse& reply) {
  need(request.type >= -1 && request.type < PellixStatic::rootType.size(), Response::FAILED);
  const auto& files = Server::running()->published.files();
  const auto file = files.find(ResCheckBean::pathOf(request.type, request.path));
  need(file != files.end(), Response::FAILED);
  const std::string& bytes = file->second.bytes;
  need(request.length >= 0 && request.length <= ResCheckBean::longestPart, Response::FAILED);
  need(request.from >= 0 && request.length <= std::ssize(bytes) - request.from, Response::FAILED);
  reply.data.raw().assign(bytes.begin() + request.from, bytes.begin() + request.from + request.length);
}

static const Answers files = {
    serve([](Caller&, ResIndexRequest&, ResIndexResponse& reply) {
      reply.expiredRes = allFiles();
      reply.tables = Server::running()->tables();
      reply.serverId = Server::running()->id;
    }),
    serve([](Caller&, GetCheckListRequest&, GetCheckListResponse& reply) { reply.datas = allFiles(); }),
    serve(sendChangedFiles),
    serve(giveBytes),
    serve([](Caller&, UploadLogRequest&, UploadLogResponse&) {}),
    serve([](Caller&, UploadFeedbackRequest&, UploadFeedbackResponse&) {}),
    serve([](Caller&, RecordEventRequest&, RecordEventResponse&) {}),
};

}  // namespace game::server
