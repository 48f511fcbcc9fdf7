using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Arena;

/// <summary>The month's fights are over, and a new season has begun: both are told once.</summary>
public sealed class SeasonStop : Stop
{
    public override string Name => "arena-season";

    public override void Run(Visitor visitor)
    {
        var developer = visitor.Game!.Server!.Developer;
        visitor.GoHome();
        GameClock.Start(visitor);
        MyUserData.SaveLastViewArenaSeasonStart(1);
        Enter(visitor);
        visitor.WaitUntil(static () => World.Find<ArenaNotifyWindow>() != null, "the new season");
        visitor.Sheet("start", 3, Enumerable.Range(0, 9), _ => visitor.Wait(0.42f));
        visitor.WaitUntil(static () => Visitor.IsReady("EntryButton"), "the way in");
        visitor.Wait(1);
        visitor.Picture("greeting");
        Enter(visitor);
        visitor.Wait(2);
        if (World.Find<ArenaNotifyWindow>() != null) throw new TourException("the season is told of twice");

        developer.Rank(User.ArenaRankCode.RankC, 3, 8);
        developer.SetClock(Moment.ArenaEnd);
        GameClock.Start(visitor);
        BaseScene.instance!.lastSceneChangedDateTime = DateTimeUtil.Now;
        Enter(visitor);
        visitor.Wait(3);
        if (World.Find<ArenaNotifyWindow>() != null) throw new TourException("a reward is announced to somebody who has won nothing");
        developer.Run(() => visitor.Game.Server.World.Player(MyUserData.Instance!.user.id).Ranks.Arena.Wins = 12);
        BeSentHome(visitor);
        Enter(visitor);
        visitor.WaitUntil(static () => World.Find<ArenaNotifyWindow>() != null, "the season's end");
        visitor.Sheet("end", 3, Enumerable.Range(0, 12), _ => visitor.Wait(0.8f));
        visitor.Wait(4);
        visitor.Picture("reward");
        visitor.Tap("NoticeButton");
        visitor.WaitUntil(static () => World.Find<ArenaNotifyWindow>() == null, "the window goes");
        visitor.Wait(2);
    }

    /// <summary>The first look on a new day: the result waits for the next one.</summary>
    static void BeSentHome(Visitor visitor)
    {
        var scenes = Managers.Get<SceneManager>();
        scenes.ChangeScene<MyPageMapScene>();
        visitor.Await<MyPageMapScene>();
        visitor.Wait(1);
        BaseScene.instance!.lastSceneChangedDateTime = DateTimeUtil.Now.AddDays(-1);
        Enter(visitor);
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the word about the date");
        visitor.Wait(2);
        if (World.Find<ArenaNotifyWindow>() != null) throw new TourException("the season's end is told behind the word about the date");
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => scenes.currentMainScene == typeof(MyPageScene) && !scenes.isChanging, "his home");
        visitor.Wait(1);
    }

    static void Enter(Visitor visitor)
    {
        var scenes = Managers.Get<SceneManager>();
        if (scenes.currentMainScene == typeof(ArenaTopScene))
        {
            scenes.ChangeScene<MyPageMapScene>();
            visitor.Await<MyPageMapScene>();
            visitor.Wait(1);
        }
        scenes.ChangeScene<ArenaTopScene>();
        visitor.Await<ArenaTopScene>();
    }
}
