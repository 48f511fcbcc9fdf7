using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// One effect of a fight: made from a layout of its own, shown any number of times, handed back in between. An effect that has
/// been handed back has no size; whoever shows it gives it one.
/// </summary>
public abstract partial class BattleEffectBase : Component
{
    Vector3 turned;

    /// <summary>Called by <see cref="Return"/>: the effect is free again.</summary>
    public Action<BattleEffectBase>? onCompleted { get; set; }

    /// <summary>Called after each round of a skeleton's motion.</summary>
    public Action<BattleEffectBase>? OnCompletedEveryTime { get; set; }

    /// <summary>Called in every frame, to follow somebody.</summary>
    public Action? update { get; set; }

    /// <summary>Called in every frame with the seconds that have passed, to fly somewhere.</summary>
    public Action<float>? updatePosition { get; set; }

    public string? effectName { get; set; }

    /// <summary>Which of its shows an effect plays, if it has several.</summary>
    public string? animName { get; set; }

    public bool autoCache { get; set; }

    /// <summary>Grows each time the effect is lent, see <see cref="BattleEffectLoan"/>.</summary>
    public int loanNumber { get; set; }

    public virtual float speed { get; set; } = 1;

    public virtual bool loop { get; set; }

    public virtual float duration { get; set; }

    public virtual int sortingOrder { get; set; }

    public virtual Color color { get; set; } = Color.White;

    public Vector3 scale
    {
        get => Placement.LocalScale;
        set => Placement.LocalScale = value;
    }

    /// <summary>Degrees about each axis.</summary>
    public Vector3 rotation
    {
        get => turned;
        set
        {
            turned = value;
            Placement.LocalAngles = value;
        }
    }

    /// <summary>A new effect of that name; null if there is none.</summary>
    public static BattleEffectBase? Create(string name, SceneObject? parent = null)
    {
        if (Layouts.Get($"Effects/CompressedTransparent/{name}/{name}") is not { } template)
        {
            Debug.LogError($"can't load effect: {name}");
            return null;
        }
        var made = SceneObject.Instantiate(template, parent);
        if (made.Get<BattleEffectBase>() is not { } effect)
        {
            Debug.LogError($"ロードしたエフェクト {name} がBattleEffectBaseでない!");
            made.Destroy();
            return null;
        }
        effect.effectName = name;
        return effect;
    }

    /// <summary>Turns what is seen, not the place where it stands.</summary>
    public virtual void RotateTo(float x, float y, float z)
    {
    }

    public void RotateTo(Vector3 degrees) => RotateTo(degrees.X, degrees.Y, degrees.Z);
}
