using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The pictures of what works on a fighter, in "Battle/Status".</summary>
public static partial class BattleSkillEffectIconAsset
{
    static readonly Dictionary<Skill.IconType, string> paths = MakePaths();

    /// <summary>Null for no icon.</summary>
    public static Sprite? Find(Skill.IconType type) => paths.TryGetValue(type, out var path) ? Assets.Load<Sprite>(path) : null;

    static Dictionary<Skill.IconType, string> MakePaths()
    {
        var made = new Dictionary<Skill.IconType, string>();
        foreach (var type in Enum.GetValues<Skill.IconType>())
            if (type != Skill.IconType.None) made[type] = $"Battle/Status/{char.ToLowerInvariant($"{type}"[0])}{$"{type}"[1..]}";
        return made;
    }
}
