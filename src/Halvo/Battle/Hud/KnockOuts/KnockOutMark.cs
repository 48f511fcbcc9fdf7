using System.Numerics;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

/// <summary>Letters over the place where somebody has fallen. They do not follow the camera.</summary>
public abstract class KnockOutMark : AfterEffectsAnimation, ISceneObjectPoolItem
{
    /// <summary>How far it stretches to each side: beside the edge of the screen it moves inwards.</summary>
    [Layout] Vector2 reach = Vector2.Zero;

    /// <summary>As much more at the lower edge, where the cards lie over it.</summary>
    [Layout] float foot = 0;

    public bool playing { get; private set; }

    public void OnWillReturn()
    {
    }

    public void OnWillObtain()
    {
    }

    public virtual void Play(UiRect manager, BattleCoreCharacter knockedOut, Camera camera3d, Camera camera2d, float height)
    {
        var ground = BattleUtil.ToWorldPosition(knockedOut.position.x, knockedOut.position.y);
        var point = MathUtil.GetWorldPositionOnBillboard(camera3d, ground, height);
        var place = MathUtil.GetUiLocalPositionFromWorldPosition(camera2d, camera3d, point, manager);
        var area = manager.Area;
        Rect.LocalPosition = new Vector3(Vector2.Clamp(place, area.Min + reach + new Vector2(0, foot), area.Max - reach), 0);
        playing = true;
        Play(() => playing = false);
    }
}
