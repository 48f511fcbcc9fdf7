using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Moves a part of a screen in and out: between a shown and a hidden pose of place, size and opacity. The last request decides,
/// whatever is still moving then.
/// </summary>
public partial class ShowHideTween : BaseScript
{
    bool isAwakeCalled;
    Vector2 awakePosition;
    CanvasGroup? group;
    bool forceSetScaleZTo1;
    Sequence? sequence;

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
}
