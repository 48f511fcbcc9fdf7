using System;
using Ardun.Practices.ServiceLocation;

namespace Halvo;

/// <summary>What the row of buttons opens: a new window or screen is one more line here.</summary>
static class DeveloperMenu
{
    /// <summary>What goes on inside. A window is made when it is first wanted; without one nothing opens.</summary>
    public static readonly (string Name, Func<DebugUiManager, DebugUiWindow?> Make)[] States =
    [
        ("サウンド", static ui => SoundManager.Current is { } sounds ? new SoundStateWindow(ui, sounds) : null),
        ("通信", static ui => new WebSocketStateWindow(ui)),
        ("電池", static ui => new PowerTestWindow(ui)),
        ("リアクション", static ui => new CharaReactionTestWindow(ui)),
    ];

    /// <summary>What sets up battles.</summary>
    public static readonly (string Name, Func<DebugUiManager, DebugUiWindow?> Make)[] Battles =
    [
        ("クエスト", static ui => BattleWindows.Quest(ui)),
        ("対戦", static ui => BattleWindows.Online(ui)),
        ("6台テスト", static ui => BattleWindows.Devices(ui)),
    ];

    public static readonly (string Name, Action Open)[] Screens =
    [
        ("技と動き", Change<DebugSkillScene>),
        ("エフェクト", Change<DebugEffectScene>),
        ("素材の確認", Change<DebugCheckAssetScene>),
        ("ソケット", Change<DebugSocketTestScene>),
        ("UIテスト", Change<DebugUiTestScene>),
    ];

    static void Change<T>() where T : SceneRootBase => Managers.Get<SceneManager>().ChangeScene<T>();
}
