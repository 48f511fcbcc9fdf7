/*
 * Switches between two states on a click or the start of a drag, alone or within a group. In a
 * group, Toggle first lets the group switch off the former toggle through SetOffFromGroup and then
 * turns itself on. Writing to on directly goes past both the group and the callbacks, so Toggle or
 * SetOn is the way to make a choice known.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>On or off. In a group exactly one is on, at first the one made first.</summary>
public sealed class DebugUiToggle : DebugUiControl
{
    const float LineSpacing = 0.2f;

    readonly DebugUiToggleGroup? _group;
    readonly bool _rotateToVertical;
    Texture? _texture;
    Sprite? _sprite;

    public DebugUiToggle(string text, float width, float height, DebugUiToggleGroup? group, bool rotateToVertical) : base("")
    {
        (this.text, _group, _rotateToVertical, eventEnabled, borderEnabled) = (text, group, rotateToVertical, true, true);
        SetSize(width, height);
        // Goes on only with a group that has nothing selected yet, so later toggles of the group
        // stay off.
        if (group is not { selected: null }) return;
        // This may already call the group's onSelect, with null as the old toggle.
        group.SetOnToggle(this);
        on = true;
    }

    /// <summary>Setting it tells nobody.</summary>
    public bool on { get; set; }

    public string text { get; set; }

    public Color32 offColor { get; set; } = new(0, 0, 0, 192);

    public Color32 onColor { get; set; } = new(192, 192, 96, 192);

    public Color32 offTextColor { get; set; } = Color32.White;

    public Color32 onTextColor { get; set; } = Color32.Black;

    public Action? onChangeToOn { get; set; }

    public Action<bool>? onChange { get; set; }

    public Texture? texture
    {
        set => (_texture, _sprite) = (value, null);
    }

    public Sprite? sprite
    {
        set => (_texture, _sprite) = (null, value);
    }

    public void Toggle()
    {
        var before = on;
        _group?.SetOnToggle(this);
        // A grouped toggle can only go on, so clicking the selected one changes nothing and ends
        // below without a callback. The former toggle has reported its false by now, before this
        // one reports true.
        on = _group != null || !on;
        if (on == before) return;
        if (on) onChangeToOn?.Invoke();
        onChange?.Invoke(on);
    }

    public void SetOn()
    {
        // Goes through Toggle, so that the group and the callbacks hear of it.
        if (!on) Toggle();
    }

    public void SetOffFromGroup()
    {
        // Silent for a toggle that is already off. It does not call the group back, which is just
        // changing its selection.
        if (on) onChange?.Invoke(false);
        on = false;
    }

    protected override void Update()
    {
        // A press that turns into a drag counts as well, so a slightly moved pointer still
        // switches.
        if (hasJustClicked || hasJustDragStarted) Toggle();
    }

    protected override void Draw(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer)
    {
        var (x, y, b) = (localLeftX + offsetX, localTopY + offsetY, borderWidth);
        renderer.color = on ? onColor : offColor;
        if (_sprite != null) renderer.AddSprite(x + b, y + b, width - 2 * b, height - 2 * b, _sprite);
        else if (_texture != null) renderer.AddTexturedRectangle(x + b, y + b, width - 2 * b, height - 2 * b, _texture);
        else renderer.AddRectangle(x + b, y + b, width - 2 * b, height - 2 * b);
        DrawTextAuto(renderer, text, on ? onTextColor : offTextColor, x + 2 * b, y + 2 * b, width - 4 * b, height - 4 * b, _rotateToVertical, LineSpacing);
    }
}
