using Halvo;

namespace Tour.Stops.App;

/// <summary>Backup to an outside account, and the ways to take an account over.</summary>
public sealed class TransferStop : Stop
{
    public override string Name => "transfer";

    public override void Run(Visitor visitor)
    {
        visitor.SignUp();
        visitor.ReturnToTitle();
        visitor.Tap("MenuButton");
        visitor.Tap("BackupButton");
        visitor.Await<TopSceneBackupPopup>();
        visitor.Wait(0.4f);
        visitor.Tap("GoogleButton");
        visitor.Tap("input");
        visitor.Type("ren");
        visitor.Tap("YesButton");
        visitor.Tap("OkButton");
        visitor.Wait(0.5f);
        visitor.Picture("backup");
        visitor.Tap("CloseButton");
        visitor.Tap("TransferButton");
        visitor.Await<TopSceneTransferPopup>();
        visitor.Wait(0.5f);
        visitor.Picture("ways");
        visitor.Tap("CodeButton");
        visitor.Tap("PlayerIdInput");
        visitor.Type("player:123456789");
        visitor.Tap("CodeInput");
        visitor.Type("AB12CD34");
        visitor.Wait(0.3f);
    }
}
