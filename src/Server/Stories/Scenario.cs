using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A scenario of any kind.</summary>
/// <param name="Episode">For character stories the series.</param>
/// <param name="Opens">The character scenario that it opens when it is cleared.</param>
sealed record Scenario(StoryKind Kind, int Id, int Episode, int? Opens, StoryMaster Row)
{
    public bool IsQuest => Row.type == Story.Type.Pve;
}
