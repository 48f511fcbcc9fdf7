using System;
using Halvo;
using Halvo.Server;

namespace Tour.Stops.App;

/// <summary>
/// The server is closed, broken or silent while the program starts: the title stands all the same, its tap tells what is wrong,
/// and once the server is well again the game begins.
/// </summary>
public abstract class StartFault(string name, Action<DeveloperSwitches> fault) : Stop
{
    public override string Name => "start-" + name;

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        fault(server);
        visitor.WaitUntil(() => global::Engine.World.Find<TitleAnimation>()?.currentCutName == TitleAnimation.Loop, "the title");
        visitor.Wait(2);
        visitor.Picture("title");
        for (var tap = 0; !Visitor.IsReady("AgreeButton"); tap++)
        {
            if (tap > 8) throw new TourException("the title does not lead on");
            if (tap == 4) Mend(server);
            if (Visitor.IsReady("OkButton")) visitor.Tap("OkButton");
            else if (Visitor.IsReady("CloseButton")) visitor.Tap("CloseButton");
            else if (Visitor.IsReady("StoreButton")) visitor.Tap("StoreButton");
            else visitor.Tap(568, 320);
            visitor.Wait(4);
            visitor.WaitForLoading();
            if (tap == 0) visitor.Picture("tap");
        }
    }

    static void Mend(DeveloperSwitches server)
    {
        server.Maintenance(false);
        server.Versions("1.002001", "1.002001");
        server.ForgetTricks();
    }
}

public sealed class ClosedStart() : StartFault("closed", server => server.Maintenance(true, "そうじ中です。"));
public sealed class OfferedStart() : StartFault("offered", server => server.Versions("1.002001", "1.003000"));
public sealed class NoAddressStart() : StartFault("no-address", server => server.Next("endpoint", Trick.Error, 1001, times: 100));
public sealed class NoVersionStart() : StartFault("no-version", server => server.Next("android/required_version", Trick.Error, 1001, times: 100));
public sealed class NoAccountStart() : StartFault("no-account", server => server.Next("pre_signup", Trick.Error, 1001, times: 100));
public sealed class SilentAddressStart() : StartFault("silent-address", server => server.Next("endpoint", Trick.DropBefore, times: 100));
public sealed class SilentVersionStart() : StartFault("silent-version", server => server.Next("android/required_version", Trick.DropBefore, times: 100));

/// <summary>A program that is too old stays at the title, however often the player taps, and says each time what to do.</summary>
public sealed class NewerStart : Stop
{
    public override string Name => "start-newer";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Versions("1.003000", "1.003000");
        visitor.WaitUntil(() => global::Engine.World.Find<TitleAnimation>()?.currentCutName == TitleAnimation.Loop, "the title");
        for (var tap = 0; tap < 3; tap++)
        {
            if (!Visitor.IsReady("StoreButton")) visitor.TapToStart();
            visitor.WaitUntil(() => Visitor.IsReady("StoreButton"), "the notice of a newer version");
            visitor.Wait(0.5f);
            if (tap == 0) visitor.Picture("tap");
            visitor.Tap("StoreButton");
            visitor.WaitUntil(() => !Visitor.IsReady("StoreButton"), "the notice closes");
            visitor.Wait(1);
        }
    }
}
