namespace Tour.Stops.Developer;

/// <summary>The developers' windows over the home; touches beside them still reach the game.</summary>
public sealed class DeveloperStop : Stop
{
    public override string Name => "developer";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        Debug.LogWarning("これは警告の見本です");
        visitor.TapControl("状態", "ログ");
        Debug.Log("これは普通の一行です");
        visitor.Wait(1);
        visitor.Picture("log");
        visitor.TapControl("Ｘ");
        visitor.TapControl("状態", "サウンド");
        visitor.Wait(1);
        visitor.Picture("sound");
        visitor.TapControl("Ｘ", "状態");
        visitor.Wait(1);
    }
}
