using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Battle;

/// <summary>A room that looks for its battle, the cards of a member, and the battle that is found.</summary>
public sealed class LoadingWindowStop : Stop
{
    public override string Name => "matching";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        Managers.Get<SceneManager>().ChangeScene<BattleLoadingWindow>();
        var window = visitor.Await<BattleLoadingWindow>();
        visitor.WaitForScreen();
        var me = new RoomUserData();
        me.CreateSelf();
        var friend = new RoomUserData { user = new UserMinimumData { id = 7, name = "亀の湯三代目" }, characters = me.characters, characterId = me.characters[^1].id, characterSkillCards = me.characterSkillCards };
        window.SetMatchingCancelAt(DateTimeUtil.Now.AddSeconds(28.5));
        window.Display(true, false);
        window.ShowAvatars([me, friend]);
        visitor.WaitForLoading(1);
        window.PlayEmoticon(friend.user.id, new EmoticonType(EmoticonType.MultiPlayerId.Yoroshiku));
        visitor.Wait(0.7f);
        visitor.Picture("search");
        visitor.Tap("DeckButton1");
        visitor.WaitForLoading(0.5f);
        visitor.Picture("cards");
        visitor.Tap("DeckButton1");
        window.UpdateUIForEncount();
        visitor.Wait(1);
        visitor.Picture("found");
        var isGone = false;
        window.StartGame(() => isGone = true);
        visitor.WaitUntil(() => isGone, "the way into the battle");
    }
}
