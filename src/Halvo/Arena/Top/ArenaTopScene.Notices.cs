using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What has happened since the player's last visit is told once.</summary>
public sealed partial class ArenaTopScene
{
    bool _isFromBattle;

    /// <summary>Notes that they have been told, too.</summary>
    ArenaNotifyWindowParam TakeDueNotices()
    {
        var info = _arenaTopInfo!;
        var season = info.currentArenaSeason;
        var isStart = MyUserData.LoadLastViewArenaSeasonStart() < season.id;
        if (isStart) MyUserData.SaveLastViewArenaSeasonStart(season.id);
        var ended = info.fixedUserArenaRank == null ? null
            : season.battleEndAt.AddSeconds(1) <= DateTimeUtil.Now && info.currentUserArenaRank.winCount != null ? season
            : info.prevUserArenaRank?.winCount != null ? info.prevArenaSeason : null;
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
        Speak();
        if (_isFromBattle) ArenaReview.AskIfDue(_arenaTopInfo!.currentUserArenaRank, DateTimeUtil.Now);
        _isFromBattle = false;
    }
}
