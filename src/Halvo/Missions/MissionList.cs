using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The missions of a tab; those of events stand below the name of their event.</summary>
public sealed class MissionList : ResizableScrollList<MissionListItemData>
{
    [Layout] MissionListItem itemTemplate = null!;
    [Layout] SceneObject emptyRoot = null!;

    /// <param name="window">Told what is seen and tapped.</param>
    /// <param name="tab">What is to be shown.</param>
    /// <param name="isOpening">What can be received is celebrated, row by row.</param>
    public void Setup(MissionWindow? window, MissionWindowTabData tab, bool isOpening = false)
    {
        ClearData();
        var isEvent = tab.tabType == MissionWindow.TabType.Event;
        var rows = tab.userMissions.ConvertAll(mission => new MissionListItemData(itemTemplate.Object, window, mission));
        if (isEvent)
            foreach (var row in rows)
                if (EventMissionMasterData.FindByMissionId(row.itemData.missionData.id) is { } link) row.SetEventData(link.eventMasterId);
        rows = Sort(rows, isEvent ? CompareEvents : Compare);
        if (isEvent) SetHeaders(rows);
        if (isOpening)
            foreach (var (i, row) in rows.Where(row => row.itemData.isCompleted).Index()) row.celebration = i;
        emptyRoot.Active = rows.Count == 0;
        Append(rows);
        scrollRect.VerticalPosition = 1;
    }

    /// <summary>Something above has gone: the rows follow with a little too much swing.</summary>
    public void MoveUp()
    {
        foreach (var item in Object.GetAllBelow<MissionListItem>())
            if (item.data != null) item.MoveUp();
    }

    /// <summary>Rows with and without a limit can stand in a circle, which only a patient way of sorting bears.</summary>
    static List<MissionListItemData> Sort(List<MissionListItemData> rows, Comparison<MissionListItemData> compare)
    {
        var sorted = new List<MissionListItemData>(rows.Count);
        foreach (var row in rows)
        {
            var place = sorted.Count;
            while (place > 0 && compare(row, sorted[place - 1]) < 0) place--;
            sorted.Insert(place, row);
        }
        return sorted;
    }

    static int Compare(MissionListItemData a, MissionListItemData b)
    {
        if (a.itemData.isCompleted != b.itemData.isCompleted) return a.itemData.isCompleted ? -1 : 1;
        if (a.isNew != b.isNew) return a.isNew ? -1 : 1;
        var (one, other) = (a.itemData.userMissionData, b.itemData.userMissionData);
        if (one.missionExpiresAt is { } first && other.missionExpiresAt is { } second && first != second) return second.CompareTo(first);
        return one.missionId.CompareTo(other.missionId);
    }

    static int CompareEvents(MissionListItemData a, MissionListItemData b)
    {
        if (a.eventData is { } one && b.eventData is { } other && one.startAt != other.startAt) return other.startAt.CompareTo(one.startAt);
        if ((a.eventData == null) != (b.eventData == null)) return a.eventData != null ? -1 : 1;
        return Compare(a, b);
    }

    static void SetHeaders(List<MissionListItemData> rows)
    {
        int? last = -1;
        foreach (var row in rows)
        {
            if (row.eventData?.id == last) continue;
            row.eventName = row.eventData is { } held ? held.name + "ミッション" : "スタートアップ";
            last = row.eventData?.id;
        }
    }
}
