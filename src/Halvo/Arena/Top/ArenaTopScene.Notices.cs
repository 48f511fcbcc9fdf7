using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What has happened since the player's last visit is told once.</summary>
public sealed partial class ArenaTopScene
{
    const int NewsDays = 7;

    bool _isFromBattle;

    /// <summary>Notes that they have been told, too.</summary>
    ArenaNotifyWindowParam TakeDueNotices()
    {
        var info = _arenaTopInfo!;
        var season = info.currentArenaSeason;
        var lastSeason = MyUserData.LoadLastViewArenaSeasonStart();
        var isStart = lastSeason < season.id;
        if (isStart) MyUserData.SaveLastViewArenaSeasonStart(season.id);
        // On the first evening somebody has won already, and stands higher than where he began.
        isStart &= info.currentUserArenaRank.winCount is null or 0;
        // Whoever comes for the first time finds a season that has long been running.
        isStart &= lastSeason > 0 || DateTimeUtil.Now < season.startAt.AddDays(NewsDays);
        // In the last hour of the month its battles are over.
        isStart &= DateTimeUtil.Now <= season.battleEndAt;
        // Without a victory there is no reward to announce.
        var ended = info.fixedUserArenaRank == null ? null
            : season.battleEndAt.AddSeconds(1) <= DateTimeUtil.Now && info.currentUserArenaRank.winCount > 0 ? season
            : info.prevUserArenaRank?.winCount > 0 ? info.prevArenaSeason : null;
        var isEnd = ended != null && MyUserData.LoadLastViewArenaSeasonEnd() < ended.id;
        if (isEnd) MyUserData.SaveLastViewArenaSeasonEnd(ended!.id);
        return new ArenaNotifyWindowParam(season, info.currentUserArenaRank, isEnd ? ended : null, isEnd ? info.fixedUserArenaRank : null, isStart, isEnd);
    }

    void Notify(ArenaNotifyWindowParam notices)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        sceneManager.AddScene<ArenaNotifyWindow>(wait.Dispose, notices with
        {
            onComplete = () =>
            {
                if (isDestroiedObject || !Object.Active) return;
                ShowHeader(_mode == Mode.Exhibition ? "ArenaExhibition" : "ArenaTop", GeneralHeader.DisplayType.Description);
                if (!notices.shouldNotifySeasonEnd)
                {
                    Greet();
                    return;
                }
                var enter = new ShieldObject(ShieldObject.Type.Clear);
                characterShowHide.Show().OnEnd(enter.Dispose).OnComplete(Greet);
            },
        });
    }

    void Greet()
    {
        ShowHint();
        Speak();
        if (_isFromBattle) ArenaReview.AskIfDue(_arenaTopInfo!.currentUserArenaRank, DateTimeUtil.Now);
        _isFromBattle = false;
    }
}
