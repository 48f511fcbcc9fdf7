/*
 * Plain records of how far a user has come in game, character and event stories, each pairing an
 * id with the last unlocked story and a cleared flag.
 */
namespace Halvo.Models.Data;

public partial class UserGameStoryInfoData
{
    public int gameStoryEpisodeMasterId { get; set; }
    public int lastUnlockedGameStoryMasterId { get; set; }
    public bool isCleared { get; set; }
}

public partial class UserCharacterStoryInfoData
{
    public int characterMasterId { get; set; }
    public int lastUnlockedCharacterStoryMasterId { get; set; }
    public bool isCleared { get; set; }
    public int unlockedLimitBreakLevel { get; set; }
    public bool isGot { get; set; }
}

public partial class UserEventStoryEpisodeInfoData
{
    public int eventStoryEpisodeMasterId { get; set; }
    public int lastUnlockedEventStoryMasterId { get; set; }
    public bool isCleared { get; set; }
}

/// <summary>
/// Has the same properties as UserEventStoryEpisodeInfoData but is a separate type, so neither can
/// be assigned to the other.
/// </summary>
public class UserEventStoryInfoData
{
    public int eventStoryEpisodeMasterId { get; set; }
    public int lastUnlockedEventStoryMasterId { get; set; }
    public bool isCleared { get; set; }
}
