using System;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Util;
using Tour.Stops.Battle;
using World = Engine.World;

namespace Tour.Stops.Home;

/// <summary>The festival ends while somebody looks at a screen: what belongs to it goes, and the next one is announced.</summary>
public sealed class FestivalOverStop : Stop
{
    public override string Name => "home-over";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFestival();
        GameClock.Start(visitor);
        BattleWays.SkipLessons();
        var end = MasterData.eventmasters.Where(static row => row.IsOpen()).Min(static row => row.endAt);
        Look("home", Go<MyPageScene>, () => Count(static (Text text) => text.Value == "イベント"));
        Look("gacha", Go<GachaTopScene>, () => Count(static (GachaEventLabel _) => true));
        Look("stones", Go<ShopStoneScene>, () => Count(static (Text text) => text.Value.Contains("終了まで", StringComparison.Ordinal)));

        // On the next day he comes home without having started the game again.
        Come(end.AddHours(12));
        Go<MyPageScene>();
        visitor.WaitUntil(() => MasterData.eventmasters.All(row => row.startAt > end), "the next festival", 40);

        static void Go<T>() where T : SceneRoot => Managers.Get<SceneManager>().ChangeScene<T>();

        void Look(string name, Action open, Func<int> count)
        {
            Come(end.AddSeconds(-90));
            open();
            visitor.WaitForScreen();
            visitor.WaitUntil(() => count() > 0, $"{name} of the festival", 40);
            visitor.Wait(3);
            var before = count();
            Come(end.AddSeconds(2));
            visitor.WaitUntil(() => count() < before, $"{name}: the end of the festival");
            visitor.Wait(1);
            visitor.Picture(name);
        }

        void Come(DateTime time)
        {
            visitor.Game!.Server!.Developer.MoveClock(time - DateTimeUtil.Now);
            GameClock.Tell(visitor);
            BaseScene.instance!.lastSceneChangedDateTime = DateTimeUtil.Now;
        }
    }

    static int Count<T>(Func<T, bool> isWanted) where T : Component =>
        World.FindAll<T>().Count(isWanted);
}
