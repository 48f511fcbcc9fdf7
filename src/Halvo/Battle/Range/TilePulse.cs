using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Lets a layer of a cell breathe, faster or slower or not at all.</summary>
public sealed class TilePulse : Component
{
    [Layout] float seconds = 1;
    [Layout] float depth = 0.06f;

    Vector3 _rest;
    float _time;

    /// <summary>0 stands still at its full size.</summary>
    public float Speed
    {
        get;
        set
        {
            if (field == value) return;
            (field, _time) = (value, 0);
            Placement.LocalScale = _rest;
        }
    }

    protected override void OnCreate() => _rest = Placement.LocalScale;

    protected override void OnUpdate()
    {
        if (Speed == 0) return;
        _time += Time.Delta * Speed;
        Placement.LocalScale = _rest * (1 - depth * (0.5f - 0.5f * MathF.Cos(_time / seconds * MathF.Tau)));
    }
}
