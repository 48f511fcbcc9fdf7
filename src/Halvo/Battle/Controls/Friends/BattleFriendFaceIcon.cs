using System;
using System.Numerics;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A friend's face among the controls.</summary>
public sealed partial class BattleFriendFaceIcon : Component, IUiComponent, IFocusable, IOverAvatarUiLocator, IDisposable
{
    [Layout] SceneObject emoticonLocation = null!;

    public BattleCoreCharacter? character { get; private set; }
    public BattleCoreCharacter.ThemeColor themeColor { get; private set; }
    public BattleAp ap { get; private set; } = null!;
    public UiRect rectTransform => Rect;

    public void OnSelfKnockOut(BattleCoreCharacter knockedOut) { }

    public bool isLeft => false;
    public bool stayAtFirstPosition => false;
    public Vector3 position => emoticonLocation.Placement.Position;
    public bool is3d => false;
    public int stageY => BattleUtil.UnsetCell;
    public float offsetX => 0;
    public float offsetY => 0;
    public void SetOverridePositionRelative(Vector3? position) => throw new NotImplementedException();

    public bool isFocusable => true;
    public float GetFocusDiameter() => Rect.Height + 50;
    public Vector3 GetFocusCenter() => MathUtil.GetCenterWorldPosition(Rect);
    public Vector2 GetScreenPoint() => new(GetFocusCenter().X, GetFocusCenter().Y);
    public void OnHighlight() { }
    public void OnUnhighlight() { }
    public void Dispose() { }
}
