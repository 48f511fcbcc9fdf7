using System.Linq;
using Ardun.ServiceModel;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Stops.Social;

/// <summary>Whoever joins a team at the café stands among its members.</summary>
public sealed class JoinStop : Stop
{
    public override string Name => "social-join";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Game!.Server!.Developer.Leave(MyUserData.Instance!.user.id);
        var state = Services.Get<UserService>().Userinfo(null);
        visitor.WaitUntil(() => state.IsCompleted && MyUserData.Instance.team == null, "no team");
        visitor.Change<CafeTopScene>();
        visitor.WaitForScreen();
        visitor.WaitUntil(static () => World.FindAll<SocialRow>().Any(IsOpen), "teams with a free place");
        visitor.Tap(World.FindAll<SocialRow>().First(IsOpen).Object.GetAllBelow<GenericButton>().First(static button => button.text == "入る").Object);
        visitor.Tap("OkButton");
        visitor.Wait(1);
        visitor.CloseMessage();
        visitor.Await<MyTeamScene>();
        visitor.WaitForScreen();
        visitor.WaitUntil(static () => World.Find<SocialList>() is { itemsData.Count: > 1 }, "the members");
        visitor.Wait(1);
    }

    static bool IsOpen(SocialRow row) => row.data?.yes?.text == "入る";
}
