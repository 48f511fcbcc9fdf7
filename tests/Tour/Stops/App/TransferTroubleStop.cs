using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Tour.Stops.Home;

namespace Tour.Stops.App;

/// <summary>
/// Two accounts take turns on one device while the calls of their transfer are refused, get lost, or the power fails: the player always has
/// one of them, a code that has not worked can be used again, and nothing speaks of lost data.
/// </summary>
public sealed class TransferTroubleStop : Stop
{
    const string Ask = "user_transfer/code_confirm_transfer", Move = "user_transfer/code_transfer";

    const int Always = 1000;

    static readonly (string Call, Trick Trick, int Value, int Times)[] troubles =
    [
        (Ask, Trick.Error, 1101, 1), (Move, Trick.Error, 1101, 1), (Move, Trick.Error, 1001, 1),
        (Ask, Trick.DropAfter, 0, 4), (Move, Trick.DropBefore, 0, 4), (Move, Trick.DropAfter, 0, 4), (Move, Trick.DropAfter, 0, Always),
    ];

    readonly List<string> said = [];

    public override string Name => "transfer-trouble";

    static bool IsInside => Managers.Get<SceneManager>() is { isChanging: false, isLoading: false } scenes && scenes.currentMainScene != typeof(TopScene);

    static UserLargeData Me => MyUserData.Instance!.user;

    public override void Run(Visitor visitor)
    {
        visitor.SignUp();
        var other = Me;
        visitor.Game!.Server!.Developer.Run(() => visitor.Game.Server.World.Accounts.Rename(visitor.Game.Server.World.Accounts.Find(other.id)!, "another device"));
        visitor.ReturnToTitle();
        visitor.WaitUntil(static () => !BaseScene.instance!.bootManager!.isStoring, "the files");
        UserService.DeleteUserData(keepUuid: true, keepSubdomain: true, keepSessionData: false);
        BaseScene.instance!.bootManager!.Reset();
        visitor.TapToStart();
        visitor.Tap("AgreeButton");
        Enter(visitor, "for the second time");
        visitor.WaitForScreen();
        var mine = Me;
        if (mine.id == other.id) throw new TourException("there is only one account");
        visitor.ReturnToTitle();

        var code = "";
        foreach (var (call, trick, value, times) in troubles)
        {
            var server = visitor.Game.Server.Developer;
            if (code == "") code = server.TransferCode(other.id);
            server.Next(call, trick, value, times);
            said.Clear();
            TakeOver(visitor, other.userCode, code, isKilled: times == Always);
            visitor.Game!.Server!.Developer.ForgetTricks();
            var isMoved = trick != Trick.Error;
            var what = $"{call} {trick} {value}: {string.Join(" | ", said)}";
            visitor.TapToStart();
            Enter(visitor, $"after {what}");
            if (Me.id != (isMoved ? other : mine).id) throw new TourException($"somebody else plays after {what}");
            if (isMoved) (mine, other, code) = (other, mine, "");
            // What the home tells opens a moment after it.
            visitor.ComeHome();
            visitor.ReturnToTitle();
        }
    }

    /// <summary>Past the word about notifications, which every device gives once.</summary>
    static void Enter(Visitor visitor, string when) => visitor.WaitUntil(() =>
    {
        if (Visitor.IsReady("OkButton")) visitor.Tap(Visitor.Find("OkButton")!);
        return IsInside;
    }, $"the game {when}", 60);

    /// <summary>As far as the title that waits for a tap.</summary>
    void TakeOver(Visitor visitor, string userCode, string code, bool isKilled)
    {
        visitor.Tap("MenuButton");
        visitor.Tap("TransferButton");
        visitor.Await<TopSceneTransferPopup>();
        visitor.Wait(0.5f);
        visitor.Tap("CodeButton");
        visitor.Tap("PlayerIdInput");
        visitor.Type(userCode);
        visitor.Tap("CodeInput");
        visitor.Type(code);
        visitor.Tap("OkButton");
        var server = visitor.Game!.Server!;
        string? Device() => server.Developer.Run(() => server.World.Accounts.ByUserCode(userCode)!.Uuid);
        var device = Device();
        var popups = Managers.Get<GeneralPopupManager>();
        for (var calm = 0; calm < 6 && !(isKilled && Device() != device); calm = popups.popupCount == 0 && !Visitor.IsShieldUp() ? calm + 1 : 0)
        {
            visitor.Wait(0.4f);
            if (popups.tailPopup is not { isClosing: false } popup) continue;
            // After a failure his codes stand there again; this time he gives up.
            if (said.Count > 0 && popup.GetCustomContent() is CsTransferInputPopup) visitor.Tap("CancelButton");
            if (Visitor.IsSeen("CodeButton")) popup.Close();
            if (!Visitor.IsSeen("OkButton") || popup.isClosing) continue;
            said.Add(Tour.Trouble.TroubleStop.Read(popup));
            visitor.Picture($"{said.Count}");
            visitor.Tap(popup.okButton.Object);
        }
        if (!isKilled) return;
        visitor.Wait(0.5f);
        visitor.Restart();
        visitor.SkipToTitle();
        visitor.Wait(1);
        if (Managers.Get<GeneralPopupManager>().popupCount > 0) throw new TourException("the transferred account is said to be lost");
    }
}
