using Engine;

namespace Halvo;

public sealed class MissionWindowState
{
    static MissionWindowState state = new();

    static MissionWindowState() => EngineHost.Reset += () => state = new();

    /// <summary>The newest mission that the player has seen.</summary>
    public long readUserMissionMaxId { get; set; }

    public static MissionWindowState Obtain() => state;
}
