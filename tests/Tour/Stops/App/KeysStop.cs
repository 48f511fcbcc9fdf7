using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.App;

/// <summary>Somebody between two lessons answers, goes back and fills in forms by keys alone. A wrong code does not cost what he has typed.</summary>
public sealed class KeysStop : Stop
{
    const string WrongCode = "AB12CD34EF56";

    public override string Name => "keys";

    static string Typed(string field) => Visitor.Find(field)?.Get<InputField>()?.Text ?? "";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.UnionArenaRank);
        visitor.Restart();
        visitor.SkipToTitle();
        visitor.ComeHome();
        visitor.Tap("coinButton");
        visitor.Tap("ExchangeButton");
        Press(visitor, Key.Escape, () => !Visitor.IsSeen("ExchangeOkButton") && Visitor.IsReady("ExchangeButton"), "the list of exchanges again");
        var coins = MyUserData.Instance!.user.coin;
        visitor.Tap("ExchangeButton");
        Press(visitor, Key.Return, () => MyUserData.Instance.user.coin > coins && Visitor.IsReady("ResultOkButton"), "coins for stones");
        Press(visitor, Key.Return, () => World.Find<PurchaseCoinPopupScene>() == null, "home");

        visitor.Tap("PresentButton");
        visitor.Await<PresentBoxPopupScene>();
        Press(visitor, Key.Return, () => World.Find<PresentBoxReceiveSuccessPopup>() != null, "the presents");
        Press(visitor, Key.Return, () => World.Find<PresentBoxReceiveSuccessPopup>() == null, "the box again");
        visitor.Wait(1);
        visitor.Host.Keys.Press(Key.Escape);
        visitor.WaitUntil(() => Visitor.IsReady("PresentButton"), "home");

        HalvoSceneChanger.Instance.ChangeScene<SettingScene>(null, null, null);
        visitor.Await<SettingScene>();
        visitor.Tap("SoundKey");
        visitor.Await<SettingSoundScene>();
        Press(visitor, Key.Escape, () => World.Find<SettingSoundScene>() == null, "the radio");

        // The field below a page takes no keys.
        visitor.Tap("SuggestionKey");
        visitor.Await<SettingSuggestionScene>();
        Press(visitor, Key.Return, () => Visitor.IsReady("Category7"), "the subjects");
        visitor.Tap("Category7");
        Press(visitor, Key.Return, () => World.Find<SettingSuggestionInputScene>() != null, "the paper");
        visitor.Wait(0.5f);
        visitor.Type("Cats");
        visitor.Tap("SuggestionConfirmButton");
        visitor.Await<SettingSuggestionConfirmScene>();
        Press(visitor, Key.Return, () => World.Find<SettingSuggestionCompleteScene>() != null, "thanks");

        visitor.ReturnToTitle();
        Press(visitor, Key.Return, () => World.Find<MyPageTopScene>() != null, "home");
        visitor.ComeHome();
        visitor.ReturnToTitle();
        visitor.Tap("MenuButton");
        visitor.Tap("TransferButton");
        visitor.Tap("CodeButton");
        visitor.WaitUntil(() => Visitor.IsReady("PlayerIdInput"), "the two fields");
        visitor.Type("123456789");
        Press(visitor, Key.Return, () => Pointers.Selected == Visitor.Find("CodeInput"), "the second field");
        visitor.Type(WrongCode);
        Press(visitor, Key.Tab, () => Pointers.Selected == Visitor.Find("PlayerIdInput"), "the first field");
        Press(visitor, Key.Return, () => Managers.Get<GeneralPopupManager>().tailPopup is { } popup && Trouble.TroubleStop.Read(popup).Contains($"[{WrongCode}]"), "what was wrong");
        visitor.Wait(0.5f);
        visitor.Picture("wrong");
        Press(visitor, Key.Return, () => (Typed("PlayerIdInput"), Typed("CodeInput")) == ("123456789", WrongCode), "what was typed");
        visitor.Wait(0.5f);
    }

    static void Press(Visitor visitor, Key key, System.Func<bool> isThere, string what)
    {
        visitor.WaitForScreen();
        visitor.Wait(0.5f);
        visitor.Host.Keys.Press(key);
        visitor.WaitUntil(isThere, what);
    }
}
