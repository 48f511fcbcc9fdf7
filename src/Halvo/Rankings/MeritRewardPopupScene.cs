using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the season pays: a tab for each faction, in the order of their places.</summary>
public sealed class MeritRewardPopupScene : PopupSceneRoot
{
    [Layout] RewardList rewardList = null!;
    [Layout] Text rankingMsg = null!;
    [Layout] Image factionBg = null!;

    /// <summary>The halls of the factions, by their numbers.</summary>
    [Layout] Sprite[] halls = [];

    [Layout] List<TabButton> tabButtons = [];
    [Layout] List<SceneObject> emblemRoots = [];

    readonly List<Symbol> emblems = [];
    Param param = null!;

    public static void Open(SceneManager sceneManager, List<FactionRankData> factionRankDatas, int seasonId) =>
        Open<MeritRewardPopupScene>(sceneManager, new Param(seasonId, MyUserData.Instance!.user.factionId, factionRankDatas));

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (Param)sceneParam;
    }

    /// <summary>The places may have changed since the last time.</summary>
    protected override void Show()
    {
        for (var i = 0; i < tabButtons.Count; i++)
        {
            tabButtons[i].Object.Active = i < param.factionRankDatas.Count;
            if (i >= param.factionRankDatas.Count) continue;
            if (emblems.Count == i) emblems.Add(Symbol.Create(emblemRoots[i]));
            emblems[i].Setup(param.factionRankDatas[i].factionId, FactionData.FactionEmblemType.Size110x110);
            tabButtons[i].text = param.factionRankDatas[i].rank + "位";
        }
        OnChangeFaction(System.Math.Max(0, param.factionRankDatas.FindIndex(row => row.factionId == param.myFactionId)));
    }

    protected override void OnClosed()
    {
        rewardList.ClearData();
        sceneManager.RemoveScene<MeritRewardPopupScene>();
    }

    [Layout]
    void OnChangeFaction(int index)
    {
        if (param.factionRankDatas.ElementAtOrDefault(index) is not { } chosen)
        {
            Debug.LogError("FactionRankData is NULL!!!");
            return;
        }
        for (var i = 0; i < tabButtons.Count; i++)
        {
            tabButtons[i].SetHighlighted(i == index);
            tabButtons[i].SetInteractable(i != index);
        }
        factionBg.Sprite = halls.ElementAtOrDefault(chosen.factionId - 1);
        rankingMsg.Value = $"現在<size=32>{chosen.rank}位</size>ユニオン  {chosen.factionData?.name}";
        rewardList.SetupMerit(chosen.rank, param.seasonId);
    }

    public sealed record Param(int seasonId, int myFactionId, List<FactionRankData> factionRankDatas);
}
