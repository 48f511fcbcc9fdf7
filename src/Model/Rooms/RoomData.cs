/*
 * Builds room records by inheritance, so a fuller record can be passed where a smaller one is
 * asked for.
 */
using System;

namespace Halvo.Models.Data;

public class RoomMinimumData : IdentifiableLong
{
    public long id { get; set; }
    public Room.PrivacyType privacyType { get; set; }
    /// <summary>
    /// A number, so leading zeros are not kept: 0042 is held as 42.
    /// </summary>
    public long? password { get; set; }
    public DateTime? memberWantedUntil { get; set; }
    public long userId { get; set; }  // the owner
    public int teamId { get; set; }
    public int factionId { get; set; }
    public int targetFactionId { get; set; }
}

public class RoomNormalData : RoomMinimumData
{
    public int phaseWarId { get; set; }
    public Room.RoomStatus status { get; set; }
    public int userNum { get; set; }
    public int maxUserNum { get; set; }
}

public class RoomLargeData : RoomNormalData;

/// <summary>
/// Extends RoomNormalData directly and so cannot be passed as a RoomLargeData, although that type
/// adds no members.
/// </summary>
public class RoomWithSpotData : RoomNormalData
{
    public SeasonSpotData seasonSpot { get; set; }
    public PhaseWarSituationData situation { get; set; }
}
