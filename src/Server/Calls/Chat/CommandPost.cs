using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CommandPost() : PostCall("chat/faction_command_chat/post")
{
    public override object Answer(Request request)
    {
        var (world, faction, now) = (request.World, request.Player.FactionId, request.Now);
        var command = new Command { SenderId = request.AccountId, CreatedAt = now };
        CommandEdit.Fill(request, command);
        Commands.Add(world, faction, command, now);
        return new FactionCommandChatPostResponse { chats = CommandList.Views(request) };
    }
}
