/*
 * Links events to their missions, gachas, collections, login bonuses and character stories. A row
 * holds one pair of ids, so an event with three missions takes three rows sharing one
 * eventMasterId.
 */
namespace Halvo.Models.Data;

public partial class EventMissionMasterData : MasterRow<EventMissionMasterData>
{
    public int eventMasterId { get; set; }
    public int missionId { get; set; }
}

public partial class EventGachaMasterData : MasterRow<EventGachaMasterData>
{
    public int eventMasterId { get; set; }
    public int gachaId { get; set; }
}

public partial class EventCollectionMasterData : MasterRow<EventCollectionMasterData>
{
    public int eventMasterId { get; set; }
    public int collectionId { get; set; }
}

public class EventLoginBonusMasterData : MasterRow<EventLoginBonusMasterData>
{
    public int eventMasterId { get; set; }
    public int loginBonusId { get; set; }
}

/// <summary>
/// Points at a character rather than a story, so the story itself must be found by other means.
/// </summary>
public class EventCharacterStoryDisplayMasterData : MasterRow<EventCharacterStoryDisplayMasterData>
{
    public int eventMasterId { get; set; }
    public int characterMasterId { get; set; }
}
