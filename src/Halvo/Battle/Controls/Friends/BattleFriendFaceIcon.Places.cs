/*
 * Tells words and the tutorial where the icon is, reading positions from the layout at each call,
 * and lifts or lays on its grey as the highlight comes and goes.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Where others find the icon: words of a friend without a figure, the tutorial.</summary>
public sealed partial class BattleFriendFaceIcon
{
    [Layout] SceneObject emoticonLocation = null!;

    GrayoutGroup? _grayout;

    public bool isLeft => false;

    public bool stayAtFirstPosition => false;

    public Vector3 position => emoticonLocation.Placement.Position;

    public bool is3d => false;

    public int stageY => BattleUtil.UnsetCell;

    public float offsetX => 0;

    public float offsetY => 0;

    public bool isFocusable => true;

    public void SetOverridePositionRelative(Vector3? position) => throw new NotImplementedException();

    public float GetFocusDiameter() => Rect.Height + 50;

    public Vector3 GetFocusCenter() => MathUtil.GetCenterWorldPosition(Rect);

    public Vector2 GetScreenPoint() => BattleScreenPoint.Of(GetFocusCenter());

    public void OnHighlight() => SetGrayout(false);

    public void OnUnhighlight() => SetGrayout(true);

    /// <summary>
    /// The group is made at the first call, so an icon that is never highlighted or unhighlighted
    /// does not have its graphics searched.
    /// </summary>
    void SetGrayout(bool enabled) => (_grayout ??= new GrayoutGroup(Object)).Set(enabled);
}
