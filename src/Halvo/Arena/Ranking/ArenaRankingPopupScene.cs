using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The best of this season and of the last one, from the top or around the player. Pulling beyond an edge brings more.</summary>
public sealed class ArenaRankingPopupScene : PopupSceneRoot
{
    const float LoadingPlayingTime = 1;

    /// <summary>Held until the rows are there, or the ranking has gone before.</summary>
    readonly ShieldObject _fetching = new(ShieldObject.Type.None);

    [Layout] TabButton currentTab = null!;
    [Layout] TabButton prevTab = null!;
    [Layout] Text season = null!;
    [Layout] Text term = null!;
    [Layout] GenericButton displayButton = null!;
    [Layout] ArenaRankingList list = null!;
    [Layout] SceneObject loading = null!;
    [Layout] Text noData = null!;

    Param _param = null!;

    public enum TabType { Current = 0, Prev = 1 }

    public enum ListType { Top = 0, Around = 1, Friend = 2 }

    ArenaSeasonData? Season => _param.tabType == TabType.Prev ? _param.topInfo.prevArenaSeason : _param.topInfo.currentArenaSeason;

    public static void Open(SceneManager sceneManager, ListType listType, TabType tabType, ArenaTopInfoResponse topInfo) => Open<ArenaRankingPopupScene>(sceneManager, new Param(tabType, listType, topInfo));

    public static string Format(DateTime time) => time.ToString("M'/'d HH':'mm", CultureInfo.InvariantCulture);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (Param)sceneParam;
    }

    /// <summary>Meanwhile the ranking folds.</summary>
    public void OpenProfile(long userId)
    {
        if (_fetching.isEnabled) return;
        list.scrollRect.StopMovement();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        popupEffect.Close().OnEnd(wait.Dispose).OnComplete(() => GeneralUserProfilePopupScene.Open(sceneManager, userId, false, () => popupEffect.Open()));
    }

    protected override void Show()
    {
        prevTab.SetInteractable(_param.topInfo.prevArenaSeason != null);
        Reload();
    }

    protected override void OnClosed() => sceneManager.RemoveScene<ArenaRankingPopupScene>();

    protected override void Format()
    {
        base.Format();
        _fetching.Dispose();
    }

    void Reload()
    {
        currentTab.SetHighlighted(_param.tabType == TabType.Current);
        prevTab.SetHighlighted(_param.tabType == TabType.Prev);
        season.Value = $"{Season?.monthNumber}月期";
        term.Value = Season == null ? "" : $"期間:{Format(Season.startAt)} ～ {Format(Season.battleEndAt)}";
        list.seasonType = _param.tabType == TabType.Prev ? Arena.RankingSeasonType.Prev : Arena.RankingSeasonType.Current;
        var isAround = _param.listType == ListType.Around;
        displayButton.text = isAround ? "TOP100" : "自分の順位";
        noData.Value = isAround ? "Sランクに到達後に表示されます" : "Sランク到達者が現れ次第集計されます";
        noData.Object.Active = false;
        list.ClearData();
        var mine = (_param.tabType == TabType.Prev ? _param.topInfo.prevUserArenaRank : _param.topInfo.currentUserArenaRank)?.rankOfRanking;
        Fetch(isAround, null, null, isAround ? mine ?? 1 : 1, rows =>
        {
            noData.Object.Active = rows.Count == 0;
            var at = isAround ? rows.FindIndex(row => row.user.rank == mine) : 0;
            if (rows.Count > 0) list.Append(rows, new(Math.Max(0, at), 0, at > 0 ? 214 : 0, true));
        });
    }

    /// <summary>The wheel turns for a second at least; after a failure everything is as before.</summary>
    void Fetch(bool isAround, long? upperThan, long? lowerThan, int? targetRank, Action<List<ArenaUserRankingListData>> show)
    {
        if (_fetching.isEnabled) return;
        _fetching.Enable(ShieldObject.Type.Clear);
        loading.Active = true;
        var began = Time.Now;
        list.Fetch(isAround, upperThan, lowerThan, targetRank, rows => StartRoutine(CoFinish(rows)));

        IEnumerator CoFinish(List<ArenaUserRankingListData>? rows)
        {
            while (Time.Now - began < LoadingPlayingTime) yield return null;
            loading.Active = false;
            _fetching.Dispose();
            if (rows != null) show(rows);
        }
    }

    [Layout] void OnClickClose() => Close();

    [Layout] void OnClickCurrent() => ChangeTab(TabType.Current);

    [Layout] void OnClickPrev() => ChangeTab(TabType.Prev);

    [Layout]
    void OnClickSwitchDisplay()
    {
        if (_fetching.isEnabled) return;
        _param = _param with { listType = _param.listType == ListType.Around ? ListType.Top : ListType.Around };
        Reload();
    }

    [Layout]
    void OnScrollRectReachingStart()
    {
        if (list.itemsData is [{ data.user: { rank: > 1 } first }, ..])
            Fetch(false, first.userId, null, null, rows =>
            {
                if (rows.Count > 0) list.InsertAtWithOffset(0, rows, new(rows.Count, 0, 113, true));
            });
    }

    [Layout]
    void OnScrollRectReachingEnd()
    {
        if (list.itemsData is [.., { data.user: var last }])
            Fetch(false, null, last.userId, null, rows =>
            {
                if (rows.Count > 0) list.Append(rows, new(list.itemsData.Count - 1, 0, 317, true));
            });
    }

    void ChangeTab(TabType tab)
    {
        if (_fetching.isEnabled || tab == _param.tabType) return;
        _param = _param with { tabType = tab };
        Reload();
    }

    public sealed record Param(TabType tabType, ListType listType, ArenaTopInfoResponse topInfo);
}
