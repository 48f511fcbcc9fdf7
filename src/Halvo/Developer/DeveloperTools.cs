using Engine;

namespace Halvo;

/// <summary>
/// The developers' windows, over whatever the game shows. F12 opens and closes them. They are only there when the program was started for
/// developers.
/// </summary>
public sealed class DeveloperTools : Component
{
    DeveloperOverlay? _overlay;

    public static void Start() => World.KeepAlive(new SceneObject(nameof(DeveloperTools)).Add<DeveloperTools>().Object);

    protected override void OnUpdate()
    {
        if (!Keyboard.IsPressed(Key.F12)) return;
        if (_overlay.OrNull() is { } open)
        {
            open.Object.Destroy();
            _overlay = null;
        }
        else if (Camera.Main != null && BaseScene.instance != null) _overlay = Open();
    }

    static DeveloperOverlay Open()
    {
        var made = SceneObject.Instantiate(Layouts.Get("Developer/DeveloperOverlay")!);
        World.KeepAlive(made);
        return made.Get<DeveloperOverlay>()!;
    }
}
