// Files that the game fetches while it starts. Everything it needs is packaged, so as a rule there is nothing.
#include "engine/host/files.h"
#include "protocol/account.h"
#include "server/answers.h"
#include "server/server.h"

namespace game::server {

static void giveBytes(Caller&, DownloadResRequest& request, DownloadResResponse& reply) {
  constexpr int longestPart = 100'000;
  const auto path = insidePath(Server::running()->resources, request.path);
  const auto file = path ? Files::read(*path) : std::nullopt;
  const bool sound = file && request.from >= 0 && request.length > 0 && request.length <= longestPart &&
                     size_t(request.from) < file->size();
  need(sound, Response::FAILED);
  const auto part = std::string_view(*file).substr(size_t(request.from), size_t(request.length));
  reply.data.raw().assign(part.begin(), part.end());
}

static const Answers files = {
    serve([](Caller&, ResIndexRequest&, ResIndexResponse&) {}),
    serve([](Caller&, GetCheckListRequest&, GetCheckListResponse&) {}),
    serve([](Caller&, CheckResRequest&, CheckResResponse&) {}),
    serve([](Caller&, UploadLogRequest&, UploadLogResponse&) {}),
    serve([](Caller&, UploadFeedbackRequest&, UploadFeedbackResponse&) {}),
    serve([](Caller&, RecordEventRequest&, RecordEventResponse&) {}),
    serve(giveBytes),
};

}  // namespace game::server
