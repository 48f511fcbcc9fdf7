/*
 * Hangs a fixed set of spotlights over the board and passes the frame time on to them. Create has
 * to run first; before it and after Dispose the array is empty and an update does nothing.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Four spotlights above the middle of the board.</summary>
public sealed class BattleStageLights : Component, IDisposable
{
    const int Count = 4;
    const float Height = 16;

    [Layout] BattleSpotLight? template = null!;

    BattleSpotLight[] _spotLights = [];

    public void Create(int sizeX, int sizeY)
    {
        // The lights get the rectangle between the centres of the outer cells, columns 0 to 7 on a
        // board of 8. Setup receives x sorted, as a mirrored board swaps the two ends.
        var (a, b) = (BattleUtil.ToWorldX(0), BattleUtil.ToWorldX(sizeX - 1));
        var (near, far) = (BattleUtil.ToWorldZ(sizeY - 1), BattleUtil.ToWorldZ(0));
        _spotLights = new BattleSpotLight[Count];
        for (var i = 0; i < Count; i++)
        {
            _spotLights[i] = SceneObject.Instantiate(template!, Object);
            _spotLights[i].Setup(new Vector3((a + b) / 2, Height, (near + far) / 2), Math.Min(a, b), Math.Max(a, b), near, far);
        }
    }

    public void UpdatePerFrame(float deltaTime)
    {
        foreach (var light in _spotLights) PerFrameUpdatable.UpdatePerFrame((IPerFrameUpdatableComponent)light, deltaTime);
    }

    public void Dispose()
    {
        foreach (var light in _spotLights) light.Dispose();
        (template, _spotLights) = (null, []);
    }
}
