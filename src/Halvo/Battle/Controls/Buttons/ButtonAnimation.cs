using System;
using Engine;

namespace Halvo;

/// <summary>Presses a button in and lets it out again.</summary>
public sealed class ButtonAnimation : AfterEffectsAnimation, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    [Layout] Sprite normalSprite = null!;
    [Layout] Sprite activeSprite = null!;

    /// <summary>Comes to the front when it is pressed.</summary>
    [Layout] bool callSetAsLastSiblingOnDown = false;

    public Action? onDown { get; set; }

    public Action? onUp { get; set; }

    public Action? onClick { get; set; }

    public void OnPointerDown(Pointer pointer)
    {
        if (callSetAsLastSiblingOnDown) Object.MoveToFront();
        Play("down");
        onDown?.Invoke();
    }

    public void OnPointerUp(Pointer pointer)
    {
        Play("up");
        onUp?.Invoke();
    }

    public void OnPointerExit(Pointer pointer)
    {
        if (currentCutName == "down") Play("up");
        onUp?.Invoke();
    }

    public void OnPointerClick(Pointer pointer) => onClick?.Invoke();

    protected override void InitializeInstance(AfterEffectsInstance instance)
    {
        base.InitializeInstance(instance);
        instance.BindScale(Rect, "button_scale");
    }

    public void SetActiveSpriteEnabled(bool isActive)
    {
        var sprite = isActive ? activeSprite : normalSprite;
        Debug.Assert(sprite != null, "The button lacks a picture.");
        Get<Image>()!.Sprite = sprite;
    }
}
