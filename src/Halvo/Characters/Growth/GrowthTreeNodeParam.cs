using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A step of a character's growth, with what leads to it and what follows.</summary>
public sealed class GrowthTreeNodeParam(GrowthTreeMasterData data, bool isUnlocked)
{
    public GrowthTreeMasterData data { get; } = data;

    public bool isUnlocked { get; private set; } = isUnlocked;

    /// <summary>Null for the first steps.</summary>
    public GrowthTreeNodeParam? parent { get; private set; }

    public List<GrowthTreeNodeParam> children { get; } = [];

    /// <summary>Steps that follow, at any distance.</summary>
    public int childrenCount => children.Sum(static child => 1 + child.childrenCount);

    /// <summary>The step and all before it that are still closed: they are learned together.</summary>
    public IEnumerable<GrowthTreeNodeParam> LockedChain
    {
        get
        {
            for (var step = this; step is { isUnlocked: false }; step = step.parent) yield return step;
        }
    }

    /// <summary>The first steps of a character. What hangs from nothing is left out.</summary>
    public static List<GrowthTreeNodeParam> Build(IEnumerable<GrowthTreeMasterData> rows, IReadOnlyCollection<int> unlocked)
    {
        var steps = rows.Select(row => new GrowthTreeNodeParam(row, unlocked.Contains(row.id))).ToDictionary(static step => step.data.id);
        foreach (var step in steps.Values)
        {
            if (step.data.parentId is not { } parentId) continue;
            if (!steps.TryGetValue(parentId, out var parent))
            {
                Debug.LogError($"存在しないParentId:{parentId}がマスターに含まれていますよ");
                continue;
            }
            step.parent = parent;
            parent.children.Add(step);
        }
        return [.. steps.Values.Where(static step => step.data.parentId == null)];
    }

    public void Unlock() => isUnlocked = true;
}
