using System;
using System.Numerics;
using Engine;

namespace Halvo;

public sealed class BattleOverAvatarUiTopAvatarStatusLayer : BattleOverAvatarUiSortingLayer<BattleTopAvatarStatus>
{
    const float StillDistance = 0.1f;

    [Layout] BattleTopAvatarStatus template = null!;

    /// <summary>Above the ground, along the figure.</summary>
    [Layout] float height = 2;
    [Layout] float waist = 0.75f;

    /// <summary>Of somebody who can hardly stand: his face is where others have their waist.</summary>
    [Layout] float kneelingWaist = 0.42f;

    /// <summary>What the bars take of the screen: plates that reach into it sink towards their heads, but not far and never over a face.</summary>
    [Layout] float topRoom = 78;
    [Layout] float maxSinking = 20;
    [Layout] float aboveFace = 48;

    public void Setup(BattleOverAvatarUiManager manager, IBattleGameMaster gameMaster) =>
        Setup(manager, new OverAvatarUiPool<BattleTopAvatarStatus>(template, autoRelease: false, plate => plate.Setup(gameMaster)));

    public override BattleTopAvatarStatus Get(IOverAvatarUiLocator locator)
    {
        var used = GetInstance(locator, "TopAvatarStatusRoot");
        var plate = Pool.Get(used.root.Object, locator);
        plate.Object.Active = true;
        used.element = plate;
        UpdateTransform(locator, used, plate);
        SetNeedForSort();
        return plate;
    }

    protected override void UpdateElement(IOverAvatarUiLocator locator, UsingInstance used, BattleTopAvatarStatus element, float deltaTime)
    {
        UpdateTransform(locator, used, element);
        PerFrameUpdatable.UpdatePerFrame(element, deltaTime);
        if (!element.isAtWaist) return;
        Manager.CalculateTransform(out var scale, out var place, Rect, locator.position, 0, element.isKneeling ? kneelingWaist : waist, locator.is3d);
        element.ShowSize((place.Y - used.root.LocalPosition.Y) / scale);
    }

    /// <summary>Plates of people who stand still cost nothing.</summary>
    void UpdateTransform(IOverAvatarUiLocator locator, UsingInstance used, BattleTopAvatarStatus plate)
    {
        Manager.CalculateTransform(out var scale, out var position, Rect, locator.position, 0, height, locator.is3d);
        position.Y -= Math.Clamp(position.Y - (Rect.Area.Top - topRoom - plate.roomAbove), 0, Math.Clamp(aboveFace - plate.roomBelow, 0, maxSinking));
        if (Vector3.DistanceSquared(position, used.root.LocalPosition) >= StillDistance * StillDistance) used.Place(position, scale);
    }
}
