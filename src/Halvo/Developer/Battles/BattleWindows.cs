/*
 * Builds the three windows in which a developer sets up a battle, and ties their start buttons to
 * the DebugBattleStarter. Each goes through Make, which fills the tables first and lets the
 * finished window follow the shared settings. A change in one open window therefore moves the
 * controls of the others too.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>The windows that set up battles. They share one set of settings; there is none before the master data.</summary>
static class BattleWindows
{
    const float Width = 900, Height = 560;

    public static DebugBattleStarter Starter => World.Find<DeveloperTools>()!.battles;

    public static DebugUiWindow? Quest(DebugUiManager ui) => Make(battles =>
    {
        var window = new PveConfigWindow(ui, battles.config, Width, Height);
        window.onClickStart = Start(window, battles.StartQuest);
        window.Initialize();
        return window;
    });

    public static DebugUiWindow? Online(DebugUiManager ui) => Make(battles =>
    {
        var window = new GvgConfigWindow(ui, battles.config, Width, Height);
        window.onClickStart = Start(window, () => battles.StartMeeting(isArena: false));
        window.Initialize(battles.config.characterNameTable, battles.config.characterMasterIdTable);
        return window;
    });

    public static DebugUiWindow? Devices(DebugUiManager ui) => Make(battles =>
    {
        var window = new MultiBattleConfigWindow(ui, battles.config, Width, Height);
        window.onClickStartGvg = Start(window, () => battles.StartTest(isArena: false));
        window.onClickStartArena = Start(window, () => battles.StartTest(isArena: true));
        window.Initialize(battles.config.characterNameTable, battles.config.characterMasterIdTable);
        return window;
    });

    static DebugBattleWindow? Make(Func<DebugBattleStarter, DebugBattleWindow> make)
    {
        var battles = Starter;
        // Without a login there is nothing to choose from, so the caller gets null instead of a
        // window.
        if (!battles.FillTables()) return null;
        var window = make(battles);
        // The settings outlive the window. DebugBattleWindow.Dispose takes this handler off again.
        battles.config.onChange += window.OnChangeConfig;
        return window;
    }

    /// <summary>
    /// Wraps a start so that the window is disabled before the battle is asked for.
    /// </summary>
    static Action Start(DebugUiWindow window, Action start) => () =>
    {
        window.enabled = false;
        start();
    };
}
