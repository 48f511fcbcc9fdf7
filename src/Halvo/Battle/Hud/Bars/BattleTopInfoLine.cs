using System;
using Engine;

namespace Halvo;

/// <summary>A line under the bar that runs over to the side whose turn it is.</summary>
public sealed class BattleTopInfoLine : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float XPosition = 1100;
    const float WaitTime = 0.7f, Duration = 1;

    static readonly Color AllyColor = new(0, 1, 1), GvgEnemyColor = new(1, 0.5f, 0), PveEnemyColor = new(1, 0, 0);

    [Layout] Graphic allyLine = null!;
    [Layout] Graphic enemyLine = null!;
    [Layout] UiRect effect = null!;

    float time = Duration;
    bool isMyOrder;

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    public void Setup(bool isGvg, bool isMyOrder)
    {
        allyLine.Color = AllyColor;
        enemyLine.Color = isGvg ? GvgEnemyColor : PveEnemyColor;
        this.isMyOrder = isMyOrder;
        Rect.X = isMyOrder ? XPosition : -XPosition;
        time = Duration;
    }

    public void Play(bool isMyOrder)
    {
        if (this.isMyOrder != isMyOrder) time = 0;
        this.isMyOrder = isMyOrder;
        effect.LocalScale = effect.LocalScale with { X = isMyOrder ? -1 : 1 };
    }

    public void UpdatePerFrame(float deltaTime)
    {
        if (time >= Duration) return;
        time += deltaTime;
        if (time < WaitTime) return;
        var x = (2 * Math.Min(1, (time - WaitTime) / (Duration - WaitTime)) - 1) * XPosition;
        Rect.X = isMyOrder ? x : -x;
    }

    public void Dispose() => IsDisposed = true;
}
