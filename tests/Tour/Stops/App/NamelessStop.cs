using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.App;

/// <summary>Who begins after the first evening is asked for his name before he comes home.</summary>
public sealed class NamelessStop : Stop
{
    const string Chosen = "はな";

    public override string Name => "nameless";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var (server, me) = (visitor.Game!.Server!, MyUserData.Instance!.user.id);
        server.Developer.Run(() => server.World.Player(me).Name = UserMinimumData.Unnamed);
        visitor.ReturnToTitle();
        visitor.TapToStart();
        visitor.WaitUntil(static () => World.Find<GeneralTextInputPopup>() != null && Visitor.IsReady("OkButton"), "the question for the name");
        visitor.Wait(0.5f);
        visitor.Picture("question");
        visitor.Type(Chosen);
        visitor.Host.Keys.Press(Key.Return);
        visitor.Wait(1);
        visitor.Host.Keys.Press(Key.Return);
        visitor.Await<MyPageScene>();
        if (MyUserData.Instance.user.name != Chosen) throw new TourException($"he is called {MyUserData.Instance.user.name}");
    }
}
