using System;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>
/// Whatever can be tapped or held. In the whole game at most one tap counts in a frame, and none while the
/// <see cref="ButtonManager"/> is suspended. How a button moves is up to the press effects beside it.
/// </summary>
public partial class ButtonBase : BaseScript
{
    ButtonManager? buttonManager;
    ColorTintGroup? colorTintGroup;
    CanvasGroup? group;
    Func<bool>? validatePlaySe;

    public enum SoundPlayTiming
    {
        OnPointerDown = 0,
        OnPointerClick = 1,
    }

    [Layout] public bool isInteractable { get; private set; } = true;

    /// <summary>Whether a button that is not interactable is darkened.</summary>
    [Layout] bool shouldDimWhenUninteractable = true;

    /// <summary>Off: a tap raises nothing, but sounds, long press and effects go on.</summary>
    [Layout] public bool isClickEnabled { get; set; } = true;

    [Layout] public EventHook<Pointer> onClick { get; set; } = new();

    /// <summary>Presses it wherever a tap could: Return for the answer that goes on, Escape for the way back.</summary>
    [Layout] public Key key { get; private set; }

    /// <summary>The other answer can't be given any more: both keys press this one.</summary>
    public bool isOnlyAnswer { get; set; }

    [Layout] SoundData.ButtonSe onClickSe = SoundData.ButtonSe.BasicButton;

    [Layout] SoundPlayTiming soundPlayTiming = SoundPlayTiming.OnPointerDown;

    [Layout] public bool isLongPressEnabled { get; set; }

    [Layout] public float secondsForLongPress { get; set; } = 0.5f;

    [Layout] public EventHook onLongPress { get; set; } = new();

    [Layout] SoundData.ButtonSe onLongPressSe = SoundData.ButtonSe.None;

    /// <summary>A button that was held long has been let go over itself.</summary>
    [Layout] public EventHook onLongPressRelease { get; set; } = new();

    [Layout]
    public Color uninteractableColorTint
    {
        get;
        set
        {
            field = value;
            ShowInteractable();
        }
    } = new(0.6f, 0.6f, 0.6f);

    /// <summary>What somebody speaks about keeps its light meanwhile, even if it waits for him.</summary>
    public bool isSpokenOf { get; set; }

    /// <summary>Below 1 it lies in the shade, whatever its tint and state. Ends when it is switched off.</summary>
    public float light
    {
        get => group?.Light ?? 1;
        set
        {
            if (value != light) (group ??= Object.GetOrAdd<CanvasGroup>()).Light = value;
        }
    }

    public bool isTriggerable => isInteractable && buttonManager is { isSuspend: false };

    /// <summary>The tint of a button that can be used, and of one that cannot.</summary>
    protected virtual (Color Usable, Color Unusable) Tints => (Color.White, uninteractableColorTint);

    public void SetInteractable(bool interactable)
    {
        isInteractable = interactable;
        OnSetInteractable();
    }

    /// <summary>Colours the whole button, whatever its state.</summary>
    public void SetTintColor(Color color)
    {
        if (colorTintGroup != null) colorTintGroup.tintColor = color;
    }

    public void SetOnClickSe(SoundData.ButtonSe se) => onClickSe = se;

    public void SetOnLongPressSe(SoundData.ButtonSe se) => onLongPressSe = se;

    /// <summary>Asked before each sound of a click; false keeps it silent. There is one such check at most.</summary>
    public void AddValidatePlaySe(Func<bool> check) => validatePlaySe = check;

    public void RemoveValidatePlaySe() => validatePlaySe = null;

    public void PlaySe()
    {
        if (validatePlaySe?.Invoke() != false) SoundData.Play(onClickSe);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        colorTintGroup = Object.GetOrAdd<ColorTintGroup>();
        OnSetInteractable();
    }

    protected override void Init()
    {
        base.Init();
        ForgetPress();
        isPointerOver = false;
        buttonManager = Managers.Get<ButtonManager>();
        buttonManager.AddButton(this);
    }

    protected override void Format()
    {
        buttonManager?.RemoveButton(this);
        light = 1;
        StopLongPress();
        base.Format();
    }

    protected override void OnDestroy() => validatePlaySe = null;

    protected virtual void OnSetInteractable()
    {
        ShowInteractable();
        if (isInteractable) return;
        ForgetPress();
        StopLongPress();
    }

    void ShowInteractable()
    {
        if (colorTintGroup != null && shouldDimWhenUninteractable) colorTintGroup.tintColor = isInteractable ? Tints.Usable : Tints.Unusable;
    }
}
