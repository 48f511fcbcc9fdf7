using System;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Rooms;

/// <summary>The room of a faction battle with computer players, and the way into the battle.</summary>
public sealed class FactionRoomStop : Stop
{
    public override string Name => "rooms";

    public override void Run(Visitor visitor)
    {
        Enter(visitor, () => GameClock.Start(visitor));
        visitor.Wait(2);
        visitor.Picture("alone");
        visitor.Sheet("filling", 3, Enumerable.Range(0, 9), _ => visitor.Wait(1.3f));
        visitor.Tap("ReadyButton");
        visitor.Sheet("ready", 3, Enumerable.Range(0, 12), _ => visitor.Wait(0.9f));
        visitor.WaitUntil(static () => BattleScene.instance != null, "the battle", 60);
        visitor.Sheet("battle", 4, Enumerable.Range(0, 16), _ => visitor.Wait(0.03f));
        visitor.WaitUntil(static () => Thumb.Battle != null, "the board", 60);
    }

    /// <summary>A lone player in the queue of the first fight of the phase.</summary>
    public static void Enter(Visitor visitor, Action? atHome = null)
    {
        visitor.GoHome(Moment.War);
        atHome?.Invoke();
        var top = Services.Get<FactionService>().TopInfo();
        visitor.WaitUntil(() => top.IsCompleted, "the war");
        var connect = HalvoMultiplayerServiceManager.Instance.ConnectAsync();
        visitor.WaitUntil(() => connect.IsCompleted, "the line");
        var queue = Services.Get<RoomService>().JoinQueue(Room.PrivacyType.Public, top.Result.phaseWars.First().id, null, null, MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.Gvg));
        visitor.WaitUntil(() => queue.IsCompleted, "the queue");
        if (!queue.Success) throw new TourException($"no room: {queue.Exception?.Message}");
        Managers.Get<SceneManager>().ChangeScene<BattleMatchingScene>(new BattleMatchingScene.SceneParam(null, Room.PrivacyType.Public));
        visitor.Await<BattleMatchingScene>();
    }
}
