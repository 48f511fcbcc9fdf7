using System;
using Engine;

namespace Halvo;

/// <summary>
/// The balloon of somebody who speaks: <see cref="SetSerif(System.Collections.Generic.IReadOnlyList{SerifData}, OnCompleteDelegate?, OnCompleteDelegate?, string?, bool)"/>,
/// <see cref="Show"/>, and when it has opened <see cref="Play"/>. A tap completes the line that is being typed, the next one goes on.
/// </summary>
public sealed partial class SerifBalloon : Component, IUiComponent
{
    /// <summary>Room beside the name on its plate.</summary>
    public const int NameWidthOffset = 21;

    [Layout] UiRect serifRoot = null!;
    [Layout] CanvasGroup serifGroup = null!;
    [Layout] Text serifText = null!;

    /// <summary>Shown when a line has ended and a tap is expected.</summary>
    [Layout] SceneObject? nextCursor = null;

    [Layout] Graphic? nextCursorText = null;
    [Layout] UiRect? nameRoot = null;
    [Layout] Text? nameText = null;

    /// <summary>Lit as long as letters come.</summary>
    [Layout] Image? lamp = null;

    Tween? showHideSequence;

    /// <summary>Runs when all lines have been said, or when one has and the balloon waits.</summary>
    public delegate void OnCompleteDelegate();

    [Layout]
    public float DotVolume
    {
        get;
        set => field = Math.Min(value, 1);
    } = 1;

    /// <summary>A lamp stands beside the name.</summary>
    public bool isOnAir
    {
        set
        {
            if (lamp != null) lamp.Object.Active = value;
        }
    }

    public string GetCurrentName() => nameText?.Value ?? "";

    /// <summary>Springs up, empty.</summary>
    public Sequence Show()
    {
        KillSequence();
        serifGroup.BlocksTouches = true;
        serifRoot.LocalScale = new(0, 0, 0);
        var sequence = new Sequence()
            .Insert(0, Empty)
            .Append(serifGroup.FadeTo(1, 4 * Const.spf))
            .Join(serifRoot.ScaleTo(1.1f, 3 * Const.spf))
            .Append(serifRoot.ScaleTo(1, Const.spf));
        showHideSequence = sequence;
        return sequence;
    }

    public void ShowImmediately()
    {
        KillSequence();
        serifGroup.BlocksTouches = true;
        serifGroup.Alpha = 1;
        serifRoot.LocalScale = new(1, 1, 1);
    }

    /// <summary>What lies below can be touched from now on.</summary>
    public Sequence Hide()
    {
        KillSequence();
        serifGroup.BlocksTouches = false;
        var sequence = new Sequence().Append(serifGroup.FadeTo(0, 4 * Const.spf)).Join(serifRoot.ScaleTo(0, 4 * Const.spf));
        showHideSequence = sequence;
        return sequence;
    }

    public void HideImmediately()
    {
        KillSequence();
        serifGroup.BlocksTouches = false;
        serifGroup.Alpha = 0;
    }

    public void SetEmpty()
    {
        KillSequence();
        serifText.Value = "";
    }

    /// <summary>Brings whatever moves to its end at once: a line that is being typed is said, with all that follows.</summary>
    public void KillSequence()
    {
        var (showing, typing) = (showHideSequence, serifSequence);
        (showHideSequence, serifSequence) = (null, null);
        showing?.Finish();
        typing?.Finish();
    }

    void Empty()
    {
        serifText.Value = "";
        ShowCursor(false);
    }

    void ShowName(string? name)
    {
        if (nameRoot == null || nameText == null) return;
        nameRoot.Object.Active = !string.IsNullOrEmpty(name);
        if (!string.IsNullOrEmpty(name)) nameText.Value = name;
        nameRoot.SizeDelta = nameRoot.SizeDelta with { X = nameText.PreferredWidth + NameWidthOffset };
    }
}
