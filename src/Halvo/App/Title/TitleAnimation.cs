using System;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>The title: an opening, then a loop that waits for a tap. It takes the taps itself.</summary>
public sealed class TitleAnimation : AfterEffectsAnimation, IPointerDown, IPointerClick
{
    public const string Loop = "loop";
    public const string Tapped = "tap";
    const string Music = "bgm_maintheme";
    const int MusicBegins = 193;

    /// <summary>A press held longer is no tap.</summary>
    static readonly TimeSpan LongestTap = TimeSpan.FromMilliseconds(500);

    [Layout("versionText")] Text? version = null;
    [Layout] Image caption = null!;
    [Layout] SceneObject menuButton = null!;
    [Layout] TitleAnimationOp01 map = null!;
    [Layout] MonochromeFire[] fires = [];

    TopScene topScene = null!;
    DateTime lastTapTime = DateTime.Now;
    bool bgmStarted;

    public void Setup(TopScene topScene) => this.topScene = topScene;

    /// <summary>To the waiting title, with its music.</summary>
    public void ToLoop()
    {
        Play(Loop);
        if (!bgmStarted) StartMusic();
    }

    /// <summary>Caption and menu go while the terms are open.</summary>
    public void ShowControls(bool visible) => caption.Object.Active = menuButton.Active = visible;

    public void OnPointerDown(Pointer pointer) => lastTapTime = DateTime.Now;

    public void OnPointerClick(Pointer pointer)
    {
        if (DateTime.Now - lastTapTime <= LongestTap) GoOn();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Keyboard.IsPressed(Key.Return) && Managers.Get<ButtonManager>().IsInReach(Object)) GoOn();
    }

    void GoOn()
    {
        if (currentCutName == Tapped) return;
        if (currentCutName == Loop)
        {
            Play(Tapped);
            topScene.OnClickStartButton();
        }
        else ToLoop();
    }

    protected override void InitializeInstance(AfterEffectsInstance instance)
    {
        base.InitializeInstance(instance);
        instance.AddCallback(MusicBegins, StartMusic);
    }

    /// <summary>Map and fires begin anew with every cut.</summary>
    protected override void OnPlay()
    {
        map.Play();
        foreach (var fire in fires) fire.Play(HouseColours.Ink);
        if (version != null) version.Value = $"Ver.{new BuildPreference().bundleVersion}";
    }

    [Layout] void OnButtonClick() => topScene.OnClickTakeOverButton();

    void StartMusic()
    {
        bgmStarted = true;
        BaseScene.PlayBgm(Music, loop: true);
    }
}
