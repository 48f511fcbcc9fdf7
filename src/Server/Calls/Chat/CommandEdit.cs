using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CommandEdit() : PostCall("chat/faction_command_chat/edit")
{
    const int TitleLength = 30, MessageLength = 300;

    public override object Answer(Request request)
    {
        var entry = Own(request);
        Fill(request, entry.Value);
        request.World.Entries.Save(entry);
        return new FactionCommandChatEditResponse { chat = Commands.View(entry, request.People) };
    }

    public static Entry<Command> Own(Request request) =>
        request.World.Entries.Find<Command>(request.Input.Long("chat_id"), EntryKind.Command) is { } entry && entry.Owner == request.Player.FactionId
            ? entry
            : throw Refusal.Malformed();

    public static void Fill(Request request, Command command)
    {
        command.Title = TypedText.Limited(request.Input.Text("title"), 1, TitleLength, lines: false);
        command.Message = TypedText.Limited(request.Input.Text("message"), 1, MessageLength);
        command.IsOnTop = request.Input.Flag("is_display_faction_top");
        command.UpdatedAt = request.Now;
        if (command.IsOnTop) Commands.ClearTop(request.World, request.Player.FactionId, request.Now);
    }
}
