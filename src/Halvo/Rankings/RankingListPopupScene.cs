using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The rankings of the war, from the top, around the own place or among friends. Pulled beyond its ends, the list goes on.</summary>
public sealed partial class RankingListPopupScene : SceneRoot
{
    [Layout] PopupController popupController = null!;
    [Layout] List<TabButton> tabButtons = [];
    [Layout] Text title = null!;
    [Layout] Text term = null!;
    [Layout] RankingList list = null!;
    [Layout] Text choicedLabel = null!;

    [Layout] SceneObject topLoading = null!;
    [Layout] SceneObject bottomLoading = null!;
    [Layout] SceneObject centerLoading = null!;

    Param param = null!;
    bool isClosing;

    public enum TabType { Weekly = 0, Merit = 1, TeamMerit = 2 }

    public enum ListType { Top = 0, Around = 1, Friend = 2 }

    /// <summary>Null without a place.</summary>
    int? OwnRank => param.topInfoResponse is not { } info ? null : param.tabType switch
    {
        TabType.Weekly => info.weeklyScoreRanking?.rank,
        TabType.Merit => info.userMeritPointRanking?.rank,
        _ => info.teamMeritPointRanking?.rank,
    };

    /// <param name="topInfo">Fetched if missing.</param>
    public static void Open(SceneManager sceneManager, ListType listType, TabType tabType, int targetRank, FactionTopInfoResponse? topInfo)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<RankingListPopupScene>(wait.Dispose, new Param(tabType, targetRank, listType, topInfo));
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (Param)sceneParam;
    }

    public override void InitAsync(Action onComplete)
    {
        if (param.topInfoResponse != null)
        {
            base.InitAsync(onComplete);
            return;
        }
        Services.Get<FactionService>().TopInfo(ct).OnCompleted(call =>
        {
            if (call.Success) param = param with { topInfoResponse = call.Result };
            base.InitAsync(onComplete);
            if (!call.Success) sceneManager.CancelLoading();
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        isClosing = false;
        popupController.OpenPopup();
        OnChangeType((int)param.tabType);
    }

    public override bool TryClose()
    {
        Close();
        return true;
    }

    /// <summary>Meanwhile the rankings fold.</summary>
    public void OpenProfile(RankingListData row)
    {
        if (isClosing || fetching.isEnabled) return;
        list.scrollRect.StopMovement();
        popupController.ClosePopup(() =>
        {
            if (row.tabType == TabType.TeamMerit) GeneralTeamProfilePopupScene.Open(sceneManager, (int)row.id, GeneralTeamProfilePopupScene.View.Info, Unfold);
            else GeneralUserProfilePopupScene.Open(sceneManager, row.id, false, Unfold);
        });

        void Unfold() => popupController.OpenPopup();
    }

    protected override void Format()
    {
        ForgetPages();
        list.ClearData();
        base.Format();
    }

    [Layout]
    void OnChangeType(int tab)
    {
        param = param with { tabType = (TabType)tab };
        for (var i = 0; i < tabButtons.Count; i++)
        {
            tabButtons[i].SetHighlighted(i == tab);
            tabButtons[i].SetInteractable(i != tab);
        }
        title.Value = param.tabType switch { TabType.Weekly => "週間ランキング", TabType.Merit => "貢献ランキング", _ => "貢献チームランキング" };
        term.Value = param.tabType == TabType.Weekly && param.topInfoResponse is { } info
            ? string.Create(CultureInfo.InvariantCulture, $"期間:{info.weekStartAt:M/d HH:mm} ～ {info.weekEndAt:M/d HH:mm}") : "";
        Show(OwnRank != null ? ListType.Around : ListType.Top);
    }

    void Show(ListType listType)
    {
        choicedLabel.Value = Describe(listType);
        ResetList(listType, listType == ListType.Top ? 1 : OwnRank ?? 1);
    }

    static string Describe(ListType listType) => listType switch { ListType.Top => "TOP100", ListType.Around => "自分の順位", _ => "フレンド" };

    [Layout]
    void OnClickSwitchDisplay()
    {
        var offered = new[] { ListType.Top, ListType.Around, ListType.Friend }
            .Where(type => type == ListType.Top || (type == ListType.Around ? OwnRank != null : param.tabType != TabType.TeamMerit)).ToList();
        var popup = generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("表示切替").SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose)
            .SetSize(new(583, 388)).SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<PopupContentChangeDisplay>(), new PopupContentChangeDisplayParam(offered.ConvertAll(Describe)));
        popup.OnClose(() =>
        {
            if ((popup.GetCustomContent() as PopupContentChangeDisplay)?.selectedIndex is { } chosen) Show(offered[chosen - 1]);
        }).Open();
    }

    [Layout]
    void Close()
    {
        if (isClosing) return;
        isClosing = true;
        popupController.ClosePopup(() => sceneManager.RemoveScene<RankingListPopupScene>());
    }

    public sealed record Param(TabType tabType, int? rank, ListType listType, FactionTopInfoResponse? topInfoResponse);
}
