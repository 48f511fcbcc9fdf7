using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Settings;

/// <summary>Into a place and out again by the back key: each press closes exactly what was opened last, and the header is as before.</summary>
public sealed class BackStop : Stop
{
    static readonly string[][] home = [["MissionButton"], ["ItemButton"]];

    static readonly string[][] radio =
    [
        ["SoundKey"],
        ["InfoKey", "LicenseButton"],
        ["SuggestionKey", "SuggestionStartButton"],
        ["SupportKey"],
    ];

    static readonly string[][] stall = [["StoneDoor/DoorButton"], ["CoinDoor/DoorButton"]];

    public override string Name => "back";

    static string Present => string.Join(" ", Managers.Get<SceneManager>().GetActiveScenes().Select(static scene => scene.GetType().Name).Order()) + " " + World.Find<GeneralHeader>()?.contentKey;

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        GoAndReturn(visitor, home);
        HalvoSceneChanger.Instance.ChangeScene<SettingScene>(null, null, null);
        visitor.Await<SettingScene>();
        GoAndReturn(visitor, radio);
        MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Shop);
        HalvoSceneChanger.Instance.ChangeScene<ShopTopScene>(null, null, null);
        visitor.Await<ShopTopScene>();
        GoAndReturn(visitor, stall);
    }

    static void GoAndReturn(Visitor visitor, string[][] ways)
    {
        foreach (var way in ways)
        {
            var places = new Stack<string>();
            foreach (var button in way)
            {
                visitor.WaitForScreen();
                places.Push(Present);
                visitor.Tap(button);
                visitor.WaitUntil(() => Present != places.Peek() && !Visitor.IsShieldUp(), $"what {button} opens");
                visitor.Wait(1);
            }
            while (places.TryPop(out var place))
            {
                visitor.Host.Keys.Press(Key.Escape);
                visitor.Wait(2);
                visitor.WaitUntil(() => Present == place && !Visitor.IsShieldUp(), $"{string.Join(" > ", way)}: {place}, not {Present}", 5);
            }
        }
    }
}
