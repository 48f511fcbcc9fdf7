/*
 * Link rows that tie an event to its missions, gachas, collections, login bonuses and character
 * stories. Missions and collections are searched from the linked thing back to its event, gachas
 * from the event forward.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public class EventMissionMasterData : MasterRow<EventMissionMasterData>
{
    public int eventMasterId { get; set; }
    public int missionId { get; set; }

    /// <summary>
    /// Returns the first row in table order, so a mission linked to several events yields one of
    /// them; null means it belongs to none.
    /// </summary>
    public static EventMissionMasterData? FindByMissionId(int missionId) =>
        MasterData.eventmissionmasters.FirstOrDefault(row => row.missionId == missionId);
}

public class EventGachaMasterData : MasterRow<EventGachaMasterData>
{
    public int eventMasterId { get; set; }
    public int gachaId { get; set; }

    /// <summary>
    /// The query is lazy: it filters and sorts again on each enumeration, so call ToList if the
    /// result is walked more than once.
    /// </summary>
    public static IEnumerable<EventGachaMasterData> FindByEventMasterId(int eventMasterId) =>
        MasterData.eventgachamasters.Where(row => row.eventMasterId == eventMasterId).OrderBy(row => row.id);
}

public class EventCollectionMasterData : MasterRow<EventCollectionMasterData>
{
    public int eventMasterId { get; set; }
    public int collectionId { get; set; }

    public static EventCollectionMasterData? FindByCollectionMasterId(int collectionMasterId) =>
        MasterData.eventcollectionmasters.FirstOrDefault(row => row.collectionId == collectionMasterId);
}

public class EventLoginBonusMasterData : MasterRow<EventLoginBonusMasterData>
{
    public int eventMasterId { get; set; }
    public int loginBonusId { get; set; }
}

public class EventCharacterStoryDisplayMasterData : MasterRow<EventCharacterStoryDisplayMasterData>
{
    public int eventMasterId { get; set; }
    public int characterMasterId { get; set; }
}
