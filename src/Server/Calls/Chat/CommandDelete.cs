namespace Halvo.Server;

sealed class CommandDelete() : PostCall("chat/faction_command_chat/delete")
{
    public override object? Answer(Request request)
    {
        request.World.Entries.Remove(CommandEdit.Own(request).Id);
        return null;
    }
}
