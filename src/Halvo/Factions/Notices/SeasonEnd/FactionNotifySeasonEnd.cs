using System.Collections;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A season is over: the caption, the flags counted, the winner, what the own faction's leader has to say, and when it goes on.</summary>
public sealed class FactionNotifySeasonEnd : BaseScript
{
    const int GuideNpcId = 9000;

    [Layout] FactionNotifySeasonEndLabel seasonEndLabel = null!;
    [Layout] FactionNotifySeasonEndScore score = null!;
    [Layout] FactionNotifySeasonEndLeader leader = null!;
    [Layout] FactionNotifySeasonEndResult result = null!;
    [Layout] FactionNotifySeasonEndCharacter character = null!;

    public IEnumerator Play(FactionTopInfoResponse info)
    {
        var home = sceneManager.GetActiveScene<FactionTopScene>();
        var map = sceneManager.GetActiveScene<FactionMapViewScene>();
        home?.SetCanvasEnabled(false);
        map?.ToStillMap();
        try
        {
            yield return seasonEndLabel.Play(character, GuideNpcId, $"シーズン{info.season.number} 終了！", [NpcWordsMasterData.GetData("faction_season_end", GuideNpcId)], musicRate: 0.05f);
            if (info.factionRankings?.Find(static row => row.rank == 1) is { } winner)
            {
                leader.Setup(winner.factionId, info.season.number);
                yield return score.Play(info.factionRankings);
                yield return leader.Play();
            }
            var own = info.factionRankings?.Find(static row => row.factionId == MyUserData.Instance!.user.factionId);
            yield return result.Play(character, info.userMeritPointRanking, info.teamMeritPointRanking, isWin: own?.rank == 1);
            if (info.nextSeason is { startAt: { } next } season)
            {
                var hasBegun = next <= DateTimeUtil.Now;
                var words = hasBegun ? "次の抗争は、もう始まってるよ★\n今回もがんばって戦ってね〜！" : $"次の抗争は{next.Month}/{next.Day}からだよ★\n次回もがんばって戦ってね〜！またね〜！";
                yield return seasonEndLabel.Play(character, GuideNpcId, hasBegun ? $"シーズン{season.number} 開催中！" : $"シーズン{season.number} {next.Month}/{next.Day}開幕！", [new(GuideNpcId, words)], musicRate: 1);
            }
            else Debug.Log("次シーズン情報がないため演出をスキップします");
        }
        finally
        {
            if (SoundManager.Current is { } sound) sound.bgmControllRate = 1;
            map?.ToHidden();
            home?.SetCanvasEnabled(true);
        }
    }
}

/// <summary>A band with one line, and somebody who explains it.</summary>
public sealed class FactionNotifySeasonEndLabel : BaseScript
{
    const double Seconds = 8 * Const.spf;

    [Layout] CanvasGroup labelBg = null!;
    [Layout] CanvasGroup labelGroup = null!;
    [Layout] Text caption = null!;

    public IEnumerator Play(FactionNotifySeasonEndCharacter character, int npcId, string text, System.Collections.Generic.List<NpcWordsMasterData> lines, float musicRate)
    {
        caption.Value = text;
        labelBg.Alpha = labelGroup.Alpha = 0;
        labelGroup.Rect.X = 40;
        Object.Active = true;
        yield return character.SetupAsync(npcId);
        FactionNotifySeasonEndCharacter.SetMusic(musicRate);
        yield return new Sequence().Append(labelBg.FadeTo(1, Seconds)).Join(labelGroup.FadeTo(1, Seconds)).Join(labelGroup.Rect.MoveXTo(0, Seconds)).Join(character.Show());
        yield return character.Say(lines);
        yield return new Sequence().Append(character.Hide()).Join(labelBg.FadeTo(0, Seconds)).Join(labelGroup.FadeTo(0, Seconds)).Join(labelGroup.Rect.MoveXTo(40, Seconds));
        Object.Active = false;
    }
}
