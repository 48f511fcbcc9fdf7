using Halvo;

namespace Tour.Stops.App;

/// <summary>The program is older than the server allows.</summary>
public sealed class UpdateStop : Stop
{
    public override string Name => "title-update";

    public override void Run(Visitor visitor)
    {
        visitor.SkipToTitle();
        visitor.Game!.Server!.Developer.Versions("1.003000", "1.003000");
        BaseScene.instance!.ResetBootProgress();
        visitor.Await<ApplicationUpdatePopup>();
        visitor.Wait(0.6f);
    }
}
