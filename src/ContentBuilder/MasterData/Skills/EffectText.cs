using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>Writes the description of a visual effect as the battle reads it: "EF_heal_pa_rise state=Effect sound=se_heal".</summary>
public static class EffectText
{
    static readonly Dictionary<string, string[]> Names = new()
    {
        ["state"] = ["SpineEvent 101", "ChargeStart 201", "ChargeEnd 202", "MoveStart 301", "MoveEnd 302", "InvokeStart 401",
            "ReturnStart 501", "ReturnEnd 502", "FirstImpact 601", "Impact 602", "Effect 701", "ApAbsorb 702", "HpAbsorption 802",
            "SelfDamage 803", "Endurance 804", "Critical 805", "DamageReduced 806", "AdditionalAttackImpact 807", "CounterTriggered 808"],
        ["range"] = ["Invoker 1", "SelectedTarget 2", "AttackAllTargets 3", "EffectAllyTargets 4", "EffectEnemyTargets 5",
            "EffectAllTargets 6", "TargetRange 7", "AllTargetableEffectRange 8"],
        ["spawnPos"] = ["Auto 0", "Bone 1", "Top 2", "Center 3", "Bottom 4"],
        ["layer"] = ["NearAbove 1", "NearUnder 2", "Ground 3", "AboveAll 4", "Auto 5"],
        ["tween"] = ["Default 0", "Horizontal 1", "Vertical 2"],
        ["loopType"] = ["Auto 0", "LifeTime 1", "Once 2"],
        ["soundLoopType"] = ["Auto 0", "LifeTime 1", "Once 2"],
        ["trigger"] = ["Unrestricted 0", "Moved 1", "NotMove 2"],
    };

    static readonly string[] Texts = ["animName", "color", "sound", "spineEvent", "bone", "boneIfSelfTargeting", "avatarColor"];

    static readonly string[] Flags = ["flipX", "flipY", "fixedDirection", "soundDelayIndependent", "isStopSameSound", "isTracking",
        "isAutoRotation", "isPenetration"];

    static readonly string[] Numbers = ["delay", "lifeTime", "scale", "overrideScaleX", "overrideScaleY", "randomRadius", "spawnSpeed",
        "rotationX", "rotationY", "rotationZ", "randomRotation", "randomDelay", "soundDelay", "soundVolume", "moveSpeed", "moveDuration",
        "moveAcceleration", "moveGravity", "moveDumping", "moveRelativeSquareX", "moveRelativeSquareY", "moveGravityIfSelfTargeting"];

    static readonly string[] Pairs = ["diffPos", "randomScaleRatio", "randomScaleXRatio", "randomScaleYRatio", "randomQuantity"];

    public static string Write(SourceLine line)
    {
        var data = new Dictionary<string, object?> { ["name"] = line.Kind == "sound" ? "" : line.Kind };
        foreach (var (key, names) in Names)
            if (line.Option(key) is { } word)
                data[key] = long.Parse(names.FirstOrDefault(name => name.StartsWith(word + " "))?.Split(' ')[1]
                    ?? throw line.Fault($"there is no {key} \"{word}\""), CultureInfo.InvariantCulture);
        foreach (var key in Texts)
            if (line.Option(key) is { } text)
                data[key] = text;
        foreach (var key in Flags)
            if (line.Option(key) is { } flag)
                data[key] = flag == "yes";
        foreach (var key in Numbers)
            if (line.Option(key) is { } number)
                data[key] = Number(number);
        foreach (var key in Pairs)
            if (line.Option(key) is { } pair)
                data[key] = pair.Split(',').Select(Number).ToArray();
        line.CheckOptions();
        return Json.Write(data);
    }

    static object Number(string text) =>
        text.Contains('.') ? double.Parse(text, CultureInfo.InvariantCulture) : long.Parse(text, CultureInfo.InvariantCulture);
}
