using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CommandList() : GetCall("chat/faction_command_chat/list")
{
    public override object Answer(Request request) => new FactionCommandChatListResponse { chats = Views(request) };

    public static List<FactionCommandChatData> Views(Request request) =>
        Commands.Of(request.World, request.Player.FactionId, request.Now).ConvertAll(entry => Commands.View(entry, request.People));
}
