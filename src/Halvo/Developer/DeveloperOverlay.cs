using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>A row of buttons at the lower edge, each for a window. Frame times are always there.</summary>
public sealed class DeveloperOverlay : Component
{
    const int TriangleCapacity = 20000;
    const float ItemWidth = 109, ItemHeight = 36, AutoPlayerWidth = 80, Edge = 8;

    [Layout] DebugUiManager uiManager = null!;

    DebugPrimitiveRenderer2D _renderer = null!;
    DebugUiButton _errorButton = null!;
    DebugUiWindow? _sound;

    public DebugUiManager manager => uiManager;

    /// <summary>Given before the first frame.</summary>
    public DebugBattleStarter battles { get; set; } = null!;

    public DebugAutoPlayer? player { get; private set; }

    protected override void OnStart()
    {
        _renderer = new DebugPrimitiveRenderer2D(Shader.Find("Debug/Text")!, Shader.Find("Debug/Textured")!, Font.Main!, Camera.Main!, TriangleCapacity);
        uiManager.Initialize(_renderer);
        _errorButton = new DebugUiButton("エラー", ItemWidth, ItemHeight, false) { enabled = false, color = new Color32(160, 30, 20, 220) };
        var log = AddWindow(new LogStateWindow(uiManager, _errorButton), 120, 60);
        _errorButton.onClick = () => log.enabled = true;
        var bottom = _renderer.referenceScreenHeight - ItemHeight - Edge;
        uiManager.Add(new DebugUiMenu(ItemWidth, ItemHeight, DebugUiMenu.Direction.Right, "Developer")
            .AddItem("ログ", () => Toggle(log))
            .AddItem("サウンド", ToggleSound)
            .AddItem("技と動き", static () => ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene<DebugSkillScene>()), Edge, bottom);
        uiManager.Add(_errorButton, _renderer.referenceScreenWidth - ItemWidth - AutoPlayerWidth - Edge, bottom);
        player = new DebugAutoPlayer(uiManager);
        var performance = new PerformanceWindow(null);
        uiManager.Add(performance, _renderer.referenceScreenWidth - performance.width - Edge, bottom - performance.height - Edge);
    }

    /// <summary>The interface's camera may go with the root scene.</summary>
    protected override void OnUpdate()
    {
        if (_renderer.camera.IsGone()) Object.Destroy();
        else
        {
            player!.enabled = battles.isAutomatic;
            player.UpdatePerFrame(Time.Delta);
            uiManager.UpdatePerFrame(Time.Delta);
        }
    }

    protected override void OnLateUpdate()
    {
        if (!_renderer.camera.IsGone()) _renderer.LateUpdate();
    }

    protected override void OnDestroy()
    {
        player?.Dispose();
        uiManager.RemoveAll();
        _renderer?.Dispose();
    }

    DebugUiWindow AddWindow(DebugUiWindow window, float x, float y)
    {
        (window.enabled, window.backgroundColor) = (false, new Color32(0, 0, 0, 208));
        uiManager.Add(window, x, y);
        return window;
    }

    static void Toggle(DebugUiWindow window)
    {
        window.ToggleEnabled();
        window.SetAsLastSibling();
    }

    /// <summary>Made when it is first wanted: by then there are sounds.</summary>
    void ToggleSound()
    {
        if (SoundManager.Current is { } sounds) Toggle(_sound ??= AddWindow(new SoundStateWindow(uiManager, sounds), 40, 20));
    }
}
