using System;
using System.Collections.Generic;

namespace Halvo;

/// <summary>
/// One large sign on the body for each thing that works on a fighter. Of more than three only the newest are seen: the small icons tell the
/// rest.
/// </summary>
/// <param name="begin">Shows the sign of a kind.</param>
public sealed class BattleStatusSigns(Func<BattleStatusSigns.Kind, BattleEffectGroup> begin)
{
    const int MostSeen = 3;

    readonly List<Kind> kinds = [];
    readonly Dictionary<Kind, BattleEffectGroup> seen = [];

    public enum Kind { Poison, Healing, Burn, Sealed, Guarded }

    public bool Contains(Kind kind) => kinds.Contains(kind);

    public void Set(Kind kind, bool isOn)
    {
        if (isOn == kinds.Contains(kind)) return;
        if (isOn) kinds.Add(kind);
        else kinds.Remove(kind);
        for (var i = 0; i < kinds.Count - MostSeen; i++) Hide(kinds[i]);
        if (!isOn) Hide(kind);
        for (var i = Math.Max(0, kinds.Count - MostSeen); i < kinds.Count; i++)
            if (!seen.ContainsKey(kinds[i])) seen[kinds[i]] = begin(kinds[i]);
    }

    public void Clear()
    {
        foreach (var sign in seen.Values) sign.End();
        seen.Clear();
        kinds.Clear();
    }

    void Hide(Kind kind)
    {
        if (seen.Remove(kind, out var sign)) sign.End();
    }
}
