using Halvo;
using Halvo.Server;
using Tour.Stops.App;
using Tour.Stops.Battle;

namespace Tour.Stops.Tutorial;

/// <summary>At each station of the first evening every call gets lost once or comes late. The player gets to the open town all the same.</summary>
public abstract class FirstHourBrokenStop(string name, Trick trick, int value) : Stop
{
    static readonly string[] calls =
    [
        "tutorial/progress_update", "adventure/script_info", "story/complete_adv", "story/challenge_info", "user/story_info", "pve/start", "pve/info/result", "resume", "mypage",
        "map/info", "gacha/skill_card/tutorial_draw_by_stone", "gacha/user_gacha_draw_list", "character/skill_deck/change", "arena/top_info", "arena/room/info", "arena/battle/post_info", "userinfo", "user/gift/list", "user/mission/list",
    ];

    public override string Name => $"first-hour-{name}";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        server.Start(open: false);
        visitor.StartAsNewPlayer();
        GameClock.Start(visitor);
        visitor.Tap("AgreeButton");
        var pupil = new Pupil(visitor);
        while (Pupil.Progress < TutorialUtil.MapEnd)
        {
            server.ForgetTricks();
            foreach (var call in calls) server.Next(call, trick, value);
            pupil.LearnUntil(Pupil.Progress + 1);
        }
        server.ForgetTricks();
        visitor.Wait(3);
        // Fights that could not begin, or whose end nobody took.
        visitor.Forgive("PveService.Start failed", "PveService.Result failed", "RestartOnEmergency");
    }
}

public sealed class FirstHourLostStop() : FirstHourBrokenStop("lost", Trick.DropAfter, 0);

public sealed class FirstHourLateStop() : FirstHourBrokenStop("late", Trick.Delay, 900);

public sealed class FirstHourRefusedStop() : FirstHourBrokenStop("refused", Trick.Error, 1001);
