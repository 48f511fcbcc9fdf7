using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class MissionListItemData(SceneObject itemPrefab, MissionWindow? missionWindow, MissionWindowUserMissionData itemData) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab;

    public MissionWindow? missionWindow { get; } = missionWindow;

    public MissionWindowUserMissionData itemData { get; } = itemData;

    /// <summary>Stays while the list is shown.</summary>
    public bool isNew { get; } = itemData.isNew;

    /// <summary>Stands above the row unless empty.</summary>
    public string eventName { get; set; } = "";

    public EventMasterData? eventData { get; private set; }

    /// <summary>When the row's turn to be celebrated comes; null if it is not.</summary>
    public int? celebration { get; set; }

    public void SetEventData(int eventId) => eventData = EventMasterData.Get(eventId);
}
