/*
 * Shapes the answers about story progress, goals and scripts. Lists have no initial value and are
 * null until filled.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class UserStoryInfoResponse
{
    /// <summary>
    /// One list for each kind of story that has a progress record; faction stories have none here.
    /// </summary>
    public List<UserGameStoryInfoData> userGameStoryEpisodeInfo { get; set; }
    public List<UserCharacterStoryInfoData> userCharacterStoryInfo { get; set; }
    public List<UserEventStoryEpisodeInfoData> userEventStoryEpisodeInfo { get; set; }
}

public class ChallengeInfoResponse
{
    public List<ChallengeInfoData> challengeInfo { get; set; }
}

public class CompleteAdvResponse
{
    public bool isAdvFirstTimeCleared { get; set; }
}

public class ScriptInfoResponse
{
    public AdventureScriptMasterData adventureScriptInfo { get; set; }
}

/// <summary>
/// Not a MasterRow, unlike the scenario types: the script's text travels in the response itself.
/// </summary>
public class AdventureScriptMasterData : Identifiable
{
    public int id { get; set; }
    public string script { get; set; }
}
