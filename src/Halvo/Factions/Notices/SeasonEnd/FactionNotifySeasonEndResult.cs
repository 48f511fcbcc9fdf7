using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The player's own season, and what his leader thinks of it.</summary>
public sealed class FactionNotifySeasonEndResult : BaseScript
{
    const double Seconds = 8 * Const.spf;

    readonly PictureSlot _ground = new();

    [Layout] CanvasGroup nameCanvas = null!;
    [Layout] CanvasGroup rankCanvas = null!;
    [Layout] Image rankingBg = null!;
    [Layout] SceneObject symbolRoot = null!;
    [Layout] SceneObject teamSymbolRoot = null!;
    [Layout] Text userName = null!;
    [Layout] Text battleClass = null!;
    [Layout] Text teamName = null!;
    [Layout] Text userMeritRank = null!;
    [Layout] Text teamMeritRank = null!;

    Symbol? _symbol, _teamSymbol;

    /// <summary>How much comfort somebody needs who has not won.</summary>
    public static int GetSituation(UserMeritPointRankingData? place) => place == null || place.rank < 100 ? 0 : place.rank < 500 ? 1 : 2;

    public IEnumerator Play(FactionNotifySeasonEndCharacter character, UserMeritPointRankingData? user, TeamMeritPointRankingData? team, bool isWin)
    {
        var me = MyUserData.Instance!;
        var leader = me.GetFactionData()!.leaderNpcId;
        Write(me, user, team);
        Object.Active = true;
        _ground.LoadInto(rankingBg, token => FactionData.LoadFactionNotifyRankingBgAsync(Object, me.user.factionId, token));
        foreach (var group in new[] { nameCanvas, rankCanvas }) (group.Alpha, group.Rect.X) = (0, 40);
        yield return character.SetupAsync(leader);
        FactionNotifySeasonEndCharacter.SetMusic(1);
        if (!isWin)
        {
            // The winner's fanfare may not have ended yet.
            SoundManager.Current?.StopSe("jingle_phase_win", 0.3f);
            SoundData.Play(SoundData.FactionNotifySe.PhaseLose);
        }
        yield return new Sequence().Append(character.Show()).Append(Come(nameCanvas)).Append(Come(rankCanvas));
        yield return character.Say(isWin ? NpcWordsMasterData.GetDatas("season_end_leader_win", leader) : NpcWordsMasterData.GetDatas("season_end_leader_lose", leader, GetSituation(user)));
        yield return new Sequence().Append(character.Hide()).Join(nameCanvas.FadeTo(0, Seconds)).Join(rankCanvas.FadeTo(0, Seconds));
        Object.Active = false;
    }

    protected override void OnDestroy()
    {
        _ground.Dispose();
        base.OnDestroy();
    }

    void Write(UserinfoResponse me, UserMeritPointRankingData? user, TeamMeritPointRankingData? team)
    {
        (_symbol ??= Symbol.Create(symbolRoot)).Setup(me.user.userSymbolSettingData);
        _teamSymbol ??= Symbol.Create(teamSymbolRoot);
        if (me.team?.teamSymbolSettingData is { } emblem) _teamSymbol.Setup(emblem);
        else _teamSymbol.SetupTeamEmpty();
        userName.Value = me.user.name;
        battleClass.Value = $"クラス{me.user.battleRank.classNo}";
        teamName.Value = me.GetTeamName();
        userMeritRank.Value = user != null ? $"{user.rank:#,0}位" : "－";
        teamMeritRank.Value = team != null ? $"{team.rank:#,0}位" : me.team != null ? "抗争に参加していません" : "チーム未所属です";
    }

    static Sequence Come(CanvasGroup group) => new Sequence().Append(group.FadeTo(1, Seconds)).Join(group.Rect.MoveXTo(0, Seconds));
}
