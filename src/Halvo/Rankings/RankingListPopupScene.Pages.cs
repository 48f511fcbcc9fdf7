using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>Loads the first page, and those above and below when the list is pulled there and let go.</summary>
public sealed partial class RankingListPopupScene
{
    const double ShortestLoading = 1;
    const float FirstPlace = 214, PlaceBelow = 113, PlaceAbove = 317;

    readonly ShieldObject fetching = new(ShieldObject.Type.None);
    bool reachingStartFetch;
    bool reachingEndFetch;

    /// <summary>Counts the fetches: an answer to an older one is not shown.</summary>
    int request;

    IReadOnlyList<ReusableScrollRectItemDataWithPosition<RankingListData>> Rows => list.itemsData;

    void ForgetPages()
    {
        request++;
        fetching.Dispose();
        reachingStartFetch = reachingEndFetch = false;
        topLoading.Active = bottomLoading.Active = centerLoading.Active = false;
    }

    void ResetList(ListType listType, int targetRank)
    {
        param = param with { listType = listType, rank = targetRank };
        ForgetPages();
        list.ClearData();
        list.noDataRoot.Active = false;
        centerLoading.Active = true;
        Fetch(show => list.GetList(param.tabType, listType, null, null, targetRank, show), rows =>
        {
            list.noDataRoot.Active = rows.Count == 0;
            list.Append(rows);
            list.scrollRect.VerticalPosition = 1;
            var target = rows.FindIndex(row => row.rank == targetRank);
            if (target >= 0) MoveTo(target, FirstPlace);
        });
    }

    [Layout]
    void OnScrollRectReachingStart()
    {
        if (fetching.isEnabled || Rows.Count == 0 || Rows[0].data.rank == 1) return;
        reachingStartFetch = topLoading.Active = true;
        FetchWhenReleased();
    }

    [Layout]
    void OnScrollRectReachingEnd()
    {
        if (fetching.isEnabled || Rows.Count == 0) return;
        reachingEndFetch = bottomLoading.Active = true;
        FetchWhenReleased();
    }

    /// <summary>A wheel, and a list that was pushed and goes on by itself, have no finger that could leave it.</summary>
    void FetchWhenReleased()
    {
        if (!Pointers.IsHeld) OnPointerUp();
    }

    /// <summary>The finger leaves the list.</summary>
    [Layout]
    void OnPointerUp()
    {
        if (fetching.isEnabled || Rows.Count == 0 || !reachingStartFetch && !reachingEndFetch) return;
        var isAbove = reachingStartFetch;
        var anchor = Rows[isAbove ? 0 : Rows.Count - 1].data;
        Fetch(show => list.AppendList(param.tabType, param.listType, isAbove ? anchor.id : null, isAbove ? null : anchor.id, show), rows =>
        {
            if (rows.Count == 0) return;
            if (isAbove) list.Prepend(rows);
            else list.Append(rows);
            MoveTo(Rows.ToList().FindIndex(row => row.data == anchor), isAbove ? PlaceBelow : PlaceAbove);
        });
    }

    /// <summary>Whatever comes of it, the list can be used again: the next pull tries once more.</summary>
    void Fetch(Action<Action<List<RankingListData>?>> load, Action<List<RankingListData>> show)
    {
        var own = ++request;
        var start = Time.UnscaledNow;
        fetching.Enable(ShieldObject.Type.Clear);
        load(rows => Tweens.Delay(Math.Max(0, ShortestLoading - (Time.UnscaledNow - start)), () =>
        {
            if (own != request || this.IsGone()) return;
            ForgetPages();
            if (rows != null) show(rows);
            else list.noDataRoot.Active = Rows.Count == 0;
        }));
    }

    void MoveTo(int index, float offset)
    {
        list.SetContentPosition(index, 0, offset, true);
        list.RebuildLayout();
    }
}
