using System;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>A text or a stamp, one a second.</summary>
sealed class PostChat(string path, EntryKind kind) : PostCall(path)
{
    const int MaxLength = 200;

    public override object Answer(Request request)
    {
        var (input, player, now) = (request.Input, request.Player, request.Now);
        if (player.Record.Used("chat", now) > 0) throw new Refusal(Error.Busy);
        player.Record.Spend("chat", now);
        var post = new ChatPost { SenderId = player.Id, MessageType = (Chat.MessageType)input.Int("message_type"), CreatedAt = now };
        if (!Enum.IsDefined(post.MessageType)) throw Refusal.Malformed();
        if (post.MessageType == Chat.MessageType.Message) (post.Message, post.References) = ChatCodes.Read(request, TypedText.Limited(input.Text("message"), 1, MaxLength));
        else post.StampId = request.Master.Document.stamps.Find(stamp => stamp.id == input.Int("stamp_id") && Term.IsOpen(stamp, now))?.id ?? throw Refusal.Malformed();
        player.Record.Count(WorldCounter.ChatPosted);
        return new ChatPostCommonResponse { chat = Channels.View(Channels.Of(request, kind).Post(post), request) };
    }
}
