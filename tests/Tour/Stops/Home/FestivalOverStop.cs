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

/// <summary>A festival ends while somebody looks at a screen: what belongs to it goes. The next one is announced, and comes in under his eyes, too.</summary>
public sealed class FestivalOverStop : Stop
{
    const string Story = "イベント", Sale = "終了まで", Stories = "ストーリーへ";

    static readonly (string Name, Action Open, Func<int> Count)[] screens =
    [
        ("home", Go<MyPageScene>, static () => CountTexts(Story)),
        ("gacha", Go<GachaTopScene>, static () => World.FindAll<GachaEventLabel>().Count),
        ("stones", Go<ShopStoneScene>, static () => CountTexts(Sale)),
        ("stories", Go<StoryTopScene>, static () => World.FindAll<StoryTopPanel>().Count - 3),
        ("treasures", Go<CollectionListScene>, static () => World.Find<CollectionPartsList>()!.itemsData.Count - 3),
        ("page", static () => HalvoSceneChanger.Instance.ChangeScene<EventPageTabScene>("1", null, null), static () => World.Find<GeneralPopup>() == null ? CountTexts(Stories) : 0),
    ];

    public override string Name => "home-over";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFestival();
        GameClock.Start(visitor);
        BattleWays.SkipLessons();
        foreach (var lesson in Enum.GetValues<MyUserData.FirstTimeDescriptionType>()) MyUserData.SaveFirstTimeDescription(lesson);
        var end = MasterData.eventmasters.Where(static row => row.IsOpen()).Min(static row => row.endAt);
        foreach (var (name, open, count) in screens)
        {
            Come(end.AddSeconds(-90));
            open();
            visitor.WaitForScreen();
            visitor.WaitUntil(() => count() > 0, $"{name} of the festival", 40);
            visitor.Wait(3);
            if (Visitor.IsReady("Age3Button")) visitor.Tap("Age3Button");
            Come(end.AddSeconds(2));
            visitor.WaitUntil(() => count() == 0, $"{name}: the end of the festival");
            visitor.Wait(1);
            visitor.Picture(name);
        }

        // He reads that on the next day, and comes home without having started the game again.
        Come(end.AddHours(12));
        visitor.CloseMessage();
        visitor.TakePresents();
        visitor.WaitUntil(() => MasterData.eventmasters.All(row => row.startAt > end), "the next festival", 40);

        var start = MasterData.eventmasters.Min(static row => row.startAt);
        foreach (var (name, open, count) in screens)
        {
            Come(start.AddSeconds(-90));
            open();
            visitor.WaitForScreen();
            visitor.Wait(3);
            if (count() > 0) throw new TourException($"{name}: the festival has not begun");
            Come(start);
            visitor.WaitUntil(() => count() > 0, $"{name}: the beginning of the festival");
            visitor.Wait(1);
            visitor.Picture(name + "-begins");
        }

        void Come(DateTime time)
        {
            visitor.Game!.Server!.Developer.MoveClock(time - DateTimeUtil.Now);
            GameClock.Tell(visitor);
            BaseScene.instance!.lastSceneChangedDateTime = DateTimeUtil.Now;
        }
    }

    static void Go<T>() where T : SceneRoot => Managers.Get<SceneManager>().ChangeScene<T>();

    static int CountTexts(string part) => World.FindAll<Text>().Count(text => text.Value.Contains(part, StringComparison.Ordinal));
}
