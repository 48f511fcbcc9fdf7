using Engine;

namespace Halvo;

/// <summary>
/// The developers' windows, over whatever the game shows. F12 opens and closes them. They are only there when the program was started for
/// developers.
/// </summary>
public sealed class DeveloperTools : Component
{
    DeveloperOverlay? _overlay;

    /// <summary>A battle that the command line asks for, until it has begun.</summary>
    bool _wantsQuest, _wantsMeeting;

    public static bool areThere => World.Find<DeveloperTools>() != null;

    public DebugBattleStarter battles { get; } = new();

    public static DeveloperTools Start()
    {
        var tools = new SceneObject(nameof(DeveloperTools)).Add<DeveloperTools>();
        World.KeepAlive(tools.Object);
        return tools;
    }

    /// <summary>Goes to the home by itself, begins a battle there and fights it.</summary>
    public void Fight(bool isOnline) => (_wantsQuest, _wantsMeeting, battles.isAutomatic) = (!isOnline, isOnline, true);

    protected override void OnUpdate()
    {
        battles.UpdatePerFrame();
        if (_overlay.OrNull()?.player is { } player) player.enabled = battles.isAutomatic;
        // It may have gone with the root scene.
        if (battles.isAutomatic && _overlay.IsGone()) Open();
        if (_wantsQuest || _wantsMeeting) BeginFight();
        if (!Keyboard.IsPressed(Key.F12)) return;
        if (_overlay.OrNull() is { } open)
        {
            open.Object.Destroy();
            (_overlay, battles.isAutomatic) = (null, false);
        }
        else Open();
    }

    void Open()
    {
        if (Camera.Main == null || BaseScene.instance == null) return;
        var made = SceneObject.Instantiate(Layouts.Get("Developer/DeveloperOverlay")!);
        World.KeepAlive(made);
        _overlay = made.Get<DeveloperOverlay>()!;
    }

    void BeginFight()
    {
        if (_overlay?.player is not { } player) return;
        player.goesHome = true;
        if (!player.isHome || battles.isStarting) return;
        battles.FillTables();
        if (_wantsQuest) battles.StartQuest();
        else battles.StartAny(isArena: false);
        _wantsQuest = _wantsMeeting = player.goesHome = false;
    }
}
