using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Plugins;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>What a team says about itself, and its best members.</summary>
public sealed class GeneralTeamProfilePopupScene : ProfilePopupScene
{
    [Layout] SceneObject symbolRoot = null!;
    [Layout] Text teamName = null!;
    [Layout] Text teamCode = null!;
    [Layout] Text leaderName = null!;
    [Layout] Text memberCount = null!;
    [Layout] Text meritRank = null!;
    [Layout] List<Text> memberNames = [];
    [Layout] List<SceneObject> memberSymbolRoots = [];
    [Layout] SceneObject figures = null!;

    readonly List<Symbol> memberSymbols = [];

    Symbol? symbol;
    Param param = null!;

    public enum View { Info = 0, List = 1 }

    /// <param name="sceneManager">Shows it over the present screen.</param>
    /// <param name="targetTeamId">Any team.</param>
    /// <param name="viewType">With its figures, or only its members.</param>
    /// <param name="onClose">Called once, also if the profile cannot be shown.</param>
    public static void Open(SceneManager sceneManager, int targetTeamId, View viewType, Action? onClose) =>
        Open<GeneralTeamProfilePopupScene, TeamInfoResponse>(sceneManager, Services.Get<TeamService>().Info(targetTeamId), answer => new Param(answer, viewType), onClose);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (Param)sceneParam;
    }

    protected override void Show()
    {
        var (info, team) = (param.info, param.info.team);
        symbol ??= Symbol.Create(symbolRoot);
        if (team.teamSymbolSettingData == null) symbol.SetupTeamEmpty();
        else symbol.Setup(team.teamSymbolSettingData);
        teamName.Value = team.name;
        teamCode.Value = "コード " + team.teamCode;
        ShowWords(team.factionId, team.comment);
        figures.Active = param.viewType == View.Info;
        leaderName.Value = info.leader?.name ?? "-";
        memberCount.Value = $"{team.userNum}/{team.maxUserNum}";
        meritRank.Value = Place(info.rankOfTeamMeritPointRanking);
        for (var i = 0; i < memberNames.Count; i++)
        {
            var member = info.topUsers.ElementAtOrDefault(i);
            memberNames[i].Object.Parent!.Active = member != null;
            if (memberSymbols.Count == i) memberSymbols.Add(Symbol.Create(memberSymbolRoots[i]));
            if (member == null) continue;
            memberSymbols[i].Setup(member.userSymbolSettingData);
            memberNames[i].Value = member.name;
        }
    }

    protected override void OnClosed()
    {
        sceneManager.RemoveScene<GeneralTeamProfilePopupScene>();
        base.OnClosed();
    }

    /// <summary>The chat turns it into a way here.</summary>
    [Layout]
    void OnClickCopy()
    {
        UniPasteBoard.setClipBoardString("team:" + param.info.team.teamCode);
        CopyClipboardPopup.Open(CopyClipboardPopup.CopyClipboardType.TeamId);
    }

    public sealed record Param(TeamInfoResponse info, View viewType);
}
