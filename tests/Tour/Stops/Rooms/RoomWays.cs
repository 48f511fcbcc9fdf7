using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.Scene;
using Ardun.ServiceModel;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Rooms;

public static class RoomWays
{
    /// <summary>A new player in a room of the war, which computer players will fill.</summary>
    public static void JoinFactionRoom(this Visitor visitor)
    {
        visitor.GoHome(Moment.War);
        GameClock.Start(visitor);
        var top = Services.Get<FactionService>().TopInfo();
        visitor.WaitUntil(() => top.IsCompleted, "the war");
        var connect = HalvoMultiplayerServiceManager.Instance.ConnectAsync();
        visitor.WaitUntil(() => connect.IsCompleted, "the line");
        var queue = Services.Get<RoomService>().JoinQueue(Room.PrivacyType.Public, top.Result.phaseWars.First().id, null, null, MyUserData.LoadCharacterHistory(MyUserData.CharacterDeckHistoryKey.Gvg));
        visitor.WaitUntil(() => queue.IsCompleted, "the queue");
        if (!queue.Success) throw new TourException($"no room: {queue.Exception?.Message}");
        ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene<BattleMatchingScene>(new BattleMatchingScene.SceneParam(null, Room.PrivacyType.Public));
        visitor.Await<BattleMatchingScene>();
        visitor.WaitUntil(static () => Visitor.Find("ReadyButton")?.Get<ButtonBase>() is { isInteractable: true }, "the room");
    }
}
