using Halvo.Models.Data;

namespace Halvo.Server;

static class Channels
{
    /// <summary>The channel of that kind that the player may read.</summary>
    public static ChatChannel Of(Request request, EntryKind kind)
    {
        var faction = request.Player.FactionId;
        var owner = kind == EntryKind.TeamChat ? Teams.Own(request).Id : faction;
        return new ChatChannel(request.World, kind, owner, faction, request.Now);
    }

    public static ChatData View(Entry<ChatPost> post, Request request)
    {
        var sender = request.People.Of<UserMinimumData>(post.Value.SenderId);
        return new ChatData
        {
            id = post.Id,
            createdAt = post.Value.CreatedAt,
            updatedAt = post.Value.CreatedAt,
            senderType = post.Value.SenderType,
            senderId = sender.id,
            senderName = sender.name,
            userSymbolSettingData = sender.userSymbolSettingData,
            isFactionExecutive = post.Kind == EntryKind.ExecutiveChat,
            messageType = post.Value.MessageType,
            message = post.Value.Message,
            stampId = post.Value.StampId,
            referenceInfo = post.Value.References,
        };
    }
}
