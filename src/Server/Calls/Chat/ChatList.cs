using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ChatList(string path, EntryKind kind) : GetCall(path)
{
    public override object Answer(Request request)
    {
        var (posts, next) = Channels.Of(request, kind).Page(request.Input.OptionalLong("older_than"), request.Input.OptionalLong("newer_than"));
        return new ChatListCommonResponse { chats = posts.ConvertAll(post => Channels.View(post, request)), nextCursorChatId = next };
    }
}
