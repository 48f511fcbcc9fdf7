using System;
using System.Collections.Generic;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>After a fight in the arena: first what it has done to the rank, then what it has brought.</summary>
public sealed class ArenaResultWindow : SceneRoot, IBattleResultWindow
{
    [Layout] Canvas canvas = null!;
    [Layout] ArenaResultRankBoard rankBoard = null!;
    [Layout] ArenaResultRewardBoard rewardBoard = null!;

    Panel _display;
    ArenaResultWindowParam _param = null!;

    public enum Panel { None = 0, Rank = 1, Reward = 2 }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (ArenaResultWindowParam)sceneParam;
        var (before, after) = (_param.response.beforeUserArenaRank, _param.response.afterUserArenaRank);
        Occasions.Note(_param.response.resultType, isRankUp: after.rankCode > before.rankCode);
        if (before.rankCode != after.rankCode) GpgsManager.ReportAchievement(after.rankCode);
    }

    /// <summary>The first fight is a lesson: how it ended is kept.</summary>
    public override void InitAsync(Action onComplete)
    {
        var step = _param.response.resultType switch
        {
            Battle.ResultType.Win => TutorialUtil.ArenaBattleEndWin,
            Battle.ResultType.Draw => TutorialUtil.ArenaBattleEndDraw,
            Battle.ResultType.Lose => TutorialUtil.ArenaBattleEndLose,
            _ => 0,
        };
        if (TutorialUtil.GetIsCleared(TutorialUtil.ArenaBattleEndWin)) base.InitAsync(onComplete);
        else TutorialUtil.Clear(step).OnCompleted(_ => base.InitAsync(onComplete));
    }

    public void Show()
    {
        canvas.Enabled = true;
        rankBoard.Setup(_param.response, UpdateNextPanel, _param.backgroundSprite);
        rewardBoard.SetBackground(_param.backgroundSprite);
        rewardBoard.Setup(_param.response, null);
        UpdateNextPanel();
    }

    public void OnConnectionClose() { }

    protected override IEnumerable<string> GetSoundNames() =>
        ["se_battle_cb", "se_limit_break_star", "se_arena_star", "se_arena_level_up_s", "se_arena_level_up_l_1", "se_arena_level_up_l_2", "se_arena_level_up_l_3", "se_battle_level_up", "se_box_open"];

    [Layout]
    void UpdateNextPanel()
    {
        switch (_display)
        {
            case Panel.None:
                _display = Panel.Rank;
                rankBoard.SlideIn();
                break;
            case Panel.Rank:
                _display = Panel.Reward;
                rankBoard.SlideOut();
                rewardBoard.SlideIn();
                break;
            default:
                rewardBoard.SlideOut();
                OnClickEndButton();
                break;
        }
    }

    void OnClickEndButton()
    {
        var isTimeForWar = TutorialUtil.GetIsCleared(TutorialUtil.UnionArenaRank) && !TutorialUtil.GetIsCleared(TutorialUtil.UnionTalkEnd)
            && MyUserData.GetMaxCharacterLevel() >= MasterData.Constant.PHASE_WAR_JOINABLE_CHARACTER_LEVEL && _param.response.phaseData?.IsOpenPeriod(DateTimeUtil.Now) == true;
        if (isTimeForWar) _param.proceedManager.RequestChangeScene<MyPageScene>(null);
        else _param.proceedManager.RequestChangeScene<ArenaTopScene>(null);
    }
}
