namespace Halvo.Server;

/// <summary>Nobody else comes: computer players take the free places.</summary>
sealed class ArenaFill() : PostCall("arena/room/join_user")
{
    public override object? Answer(Request request)
    {
        new ArenaHost(request.World, Gathering.Own(request, isArena: true).Lobby, request.Now).Fill();
        return null;
    }
}
