using System;
using System.Collections.Generic;
using System.Globalization;
using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Where players fight for their rank: the host calls, the board shows where one stands, and one button leads in.</summary>
public sealed partial class ArenaTopScene : SceneRoot, ILinkTarget
{
    public const string Background = "adventure_background_rodiduderiz";

    ArenaTopInfoResponse? _arenaTopInfo;
    Mode _mode;
    Param? _param;
    Symbol? _symbol;

    public enum Mode { Top = 0, Exhibition = 1 }

    static bool IsInTutorial => TutorialUtil.GetIsCleared(TutorialUtil.ArenaStart) && !TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete);

    public static object ReadLink(string? text, object? from) => new Param(HalvoSceneChanger.From);

    /// <summary>Season, rank and war; whoever wants to lead somebody into the arena asks for it first.</summary>
    public static Operation<ArenaTopInfoResponse> GetArenaTopInfo()
    {
        var fetch = Services.Get<ArenaService>().TopInfo();
        fetch.ContinueWith(static info => GpgsManager.ReportAchievement(((Operation<ArenaTopInfoResponse>)info).Result.currentUserArenaRank.rankCode));
        return fetch;
    }

    public override List<Type> GetLinkedScenes() => BattleMatchingMemberConfirmPopupScene.Prepared;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        if (sceneParam is Mode mode) _mode = mode;
        else _param = sceneParam as Param ?? _param;
    }

    public override void InitAsync(Action onComplete)
    {
        _isFromBattle = sceneManager.currentMainScene == typeof(BattleScene);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        if (TutorialUtil.GetIsCleared(TutorialUtil.MyPageArenaAfter)) generalBackButton.ShowImmediately();
        else generalBackButton.HideImmediately();
        serif.HideImmediately();
        var info = GetArenaTopInfo();
        info.OnCompleted(fetched =>
        {
            if (!info.Success) return;
            _arenaTopInfo = info.Result;
            Initialize();
        });
        Operation.WaitAll([background.ShowPlace(Background), SetSerif("arena_top") ?? Operation.Completed, info]).OnCompleted(_ =>
        {
            if (_arenaTopInfo == null) sceneManager.CancelLoading();
            base.InitAsync(onComplete);
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        WaitingFrameAction(() =>
        {
            // On his way home he would miss what he is told here, and it is told once.
            if (IsInTutorial || !CheckChangingDate()) ArenaStartup();
        }, 5, ShieldObject.Type.Clear);
    }

    public override bool TryClose()
    {
        if (_mode != Mode.Exhibition) return false;
        OnClickBackButton();
        return true;
    }

    protected override void Format()
    {
        _coUpdateTime?.Stop();
        _coUpdateTime = null;
        base.Format();
    }

    /// <summary>The board, whenever something new is known.</summary>
    void Initialize()
    {
        var (me, rank) = (MyUserData.Instance!.user, _arenaTopInfo!.currentUserArenaRank);
        (_symbol ??= Symbol.Create(userSymbol)).Setup(me.userSymbolSettingData);
        userName.Value = me.name;
        userWinCount.Value = string.Format(CultureInfo.InvariantCulture, "{0:#,0}勝", rank.winCount ?? 0);
        arenaRank.Setup(rank);
        var isTop = rank.rankCode == User.ArenaRankCode.RankS;
        rankStars.Object.Active = !isTop;
        rankRankingRoot.Active = isTop;
        if (isTop) rankRanking.Value = string.Format(CultureInfo.InvariantCulture, "{0:#,0}位", rank.rankOfRanking ?? 0);
        else rankStars.Setup(rank.requiredStarCount ?? 0, rank.starCount ?? 0);
        winningStreakBonusRoot.Active = _arenaTopInfo.winningStreakBonus >= 1;
        practice.Setup(rank);
        UpdateButtons(isInitialize: true);
    }

    Operation? SetSerif(string key) => SetSerif([NpcWordsMasterData.GetData(key)]);

    Operation? SetSerif(List<NpcWordsMasterData> lines)
    {
        if (lines.Count == 0) return null;
        if (MyPageMapScene.IsArenaClosedNow()) serif.SetSerif("夜はしっかり寝て明日に備えよう！\nまた明日きてね～");
        else serif.SetSerif(lines);
        return characterImage.SetupByNpcId(lines[0].npcId);
    }

    void Speak()
    {
        serif.Show();
        serif.Play(characterImage);
    }

    void ShowHeader(string contentKey, GeneralHeader.DisplayType displayType) => generalHeader.Setup(contentKey, displayType)
        .ShowHeaderIcon(GeneralHeader.HeaderIconType.Arena).ShowHeaderTitle(MyPageMapScene.GetAreaName(MyPageMapScene.Area.G_Arena)).ShowImmediately();

    /// <param name="fromScene">Where the back button leads.</param>
    public sealed record Param(string fromScene);
}
