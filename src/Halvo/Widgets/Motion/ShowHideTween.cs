using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Moves a part of a screen in and out: between a shown and a hidden pose of place, size and opacity. The last request decides,
/// whatever is still moving then.
/// </summary>
public class ShowHideTween : BaseScript
{
    bool isAwakeCalled;
    Vector2 awakePosition;
    CanvasGroup? group;
    bool forceSetScaleZTo1;
    Sequence? sequence;

    [Layout] OnAwakeAction onAwakeAction = OnAwakeAction.CallHideImmediately;
    [Layout] OnShowHideAction onShowHideAction = OnShowHideAction.Noting;
    [Layout] DisplayShieldType displayShieldType = DisplayShieldType.Nothing;

    /// <summary>How long hiding takes, in frames of 1/60 s.</summary>
    [Layout] float hideFrame60 = 8;

    [Layout] PositionSettingType hidePositionSettingType = PositionSettingType.AwakeDiffValue;
    [Layout] Vector2 hidePosition;
    [Layout] Ease hidePositionEase = Ease.Linear;
    [Layout] Vector2 hideScale = Vector2.One;
    [Layout] Ease hideScaleEase = Ease.Linear;
    [Layout] float hideAlpha = 1;
    [Layout] Ease hideAlphaEase = Ease.Linear;

    public UiRect rectTransform => Rect;

    public CanvasGroup? alphaGroup => group;

    /// <summary>The movement begins in the next frame, or where the caller places it in a timeline of his own.</summary>
    public virtual Sequence Show() => Move(show: true);

    public virtual Sequence Hide() => Move(show: false);

    public void ShowImmediately()
    {
        Initialize();
        // First, because the end of a hiding that still runs switches the object off.
        KillSequence();
        if (onShowHideAction == OnShowHideAction.SetActiveInactive) Object.Active = true;
        SetPose(show: true);
    }

    public void HideImmediately()
    {
        Initialize();
        KillSequence();
        SetPose(show: false);
        if (onShowHideAction == OnShowHideAction.SetActiveInactive) Object.Active = false;
    }

    public void SetHidePosition(Vector2 position) => hidePosition = position;

    public void ForceSetScaleZTo1(bool flag) => forceSetScaleZTo1 = flag;

    /// <summary>For callers that come before the creation hook.</summary>
    public void CheckAwakeCalled() => Initialize();

    /// <summary>Takes the pose that is still being moved to.</summary>
    public void KillSequence()
    {
        var playing = sequence;
        sequence = null;
        playing?.Finish();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Initialize();
    }

    void Initialize()
    {
        if (isAwakeCalled) return;
        isAwakeCalled = true;
        group = Get<CanvasGroup>();
        if (group == null)
        {
            Debug.LogWarning("CanvasGroupの実行時追加は遅いので、レイアウトに付けておいてください: " + Object.Name);
            group = Object.Add<CanvasGroup>();
        }
        awakePosition = Rect.AnchoredPosition;
        switch (onAwakeAction)
        {
            case OnAwakeAction.Noting: break;
            case OnAwakeAction.CallHideImmediately: HideImmediately(); break;
            case OnAwakeAction.CallShowImmediately: ShowImmediately(); break;
            default: throw new InvalidOperationException("Undefined awake type");
        }
    }

    Sequence Move(bool show)
    {
        var moving = new Sequence();
        // Its length must be known before it begins, so the end of the movement is fixed here and only its start is read later.
        CheckAwakeCalled();
        var seconds = (show ? showFrame60 : hideFrame60) * Const.spf60;
        var (position, scale, alpha) = Pose(show);
        moving
            .Append(Rect.MoveTo(position, seconds).Ease(show ? showPositionEase : hidePositionEase))
            .Join(Rect.ScaleTo(scale, seconds).Ease(show ? showScaleEase : hideScaleEase))
            .Join(group!.FadeTo(alpha, seconds).Ease(show ? showAlphaEase : hideAlphaEase));
        var shield = new ShieldObject(ShieldObject.Type.None);
        return moving.OnBegin(() => Begin(moving, shield, show)).OnComplete(() => Complete(moving, shield, show)).OnEnd(shield.Dispose);
    }

    void Begin(Sequence moving, ShieldObject shield, bool show)
    {
        KillSequence();
        sequence = moving;
        if (show && onShowHideAction == OnShowHideAction.SetActiveInactive) Object.Active = true;
        if (!Object.IsGone() && !Object.ActiveInHierarchy)
        {
            Debug.LogWarning($"{(show ? "Show" : "Hide")} tween is not displayed, because the object is inactive in the hierarchy: {Object.Name}");
        }
        if (displayShieldType == DisplayShieldType.DisplayShield) shield.Enable(ShieldObject.Type.Clear);
    }

    void Complete(Sequence moving, ShieldObject shield, bool show)
    {
        shield.Dispose();
        SetPose(show);
        if (sequence == moving) sequence = null;
        if (!show && onShowHideAction == OnShowHideAction.SetActiveInactive) Object.Active = false;
    }

    void SetPose(bool show)
    {
        var (position, scale, alpha) = Pose(show);
        Rect.AnchoredPosition = position;
        Rect.LocalScale = scale;
        group!.Alpha = alpha;
    }

    (Vector2 Position, Vector3 Scale, float Alpha) Pose(bool show)
    {
        var z = forceSetScaleZTo1 ? 1 : 0;
        return show
            ? (GetPosition(showPositionSettingType, showPositon), new Vector3(showScale, z), showAlpha)
            : (GetPosition(hidePositionSettingType, hidePosition), new Vector3(hideScale, z), hideAlpha);
    }

    Vector2 GetPosition(PositionSettingType type, Vector2 value) => type switch
    {
        PositionSettingType.AwakeDiffValue => awakePosition + value,
        PositionSettingType.LocalPosition => value,
        _ => throw new InvalidOperationException("Undefined Position Setting Type."),
    };

    [Layout] public float showFrame60 { get; private set; } = 8;

    [Layout] PositionSettingType showPositionSettingType = PositionSettingType.AwakeDiffValue;
    [Layout] Vector2 showPositon = default;
    [Layout] Ease showPositionEase = Ease.Linear;
    [Layout] Vector2 showScale = Vector2.One;
    [Layout] Ease showScaleEase = Ease.Linear;
    [Layout] float showAlpha = 1;
    [Layout] Ease showAlphaEase = Ease.Linear;

    /// <summary>The pose that an object takes when it is made.</summary>
    public enum OnAwakeAction
    {
        Noting = 0,
        CallHideImmediately = 1,
        CallShowImmediately = 2,
    }

    /// <summary>Whether the object is switched on with the shown pose and off with the hidden one.</summary>
    public enum OnShowHideAction
    {
        Noting = 0,
        SetActiveInactive = 1,
    }

    /// <summary>Whether touches are kept away while it moves.</summary>
    public enum DisplayShieldType
    {
        Nothing = 0,
        DisplayShield = 1,
    }

    public enum PositionSettingType
    {
        /// <summary>Seen from where the layout has put it.</summary>
        AwakeDiffValue = 0,
        LocalPosition = 1,
    }
}
