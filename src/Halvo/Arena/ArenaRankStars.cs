using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>As many places for stars as a rank has, and those lit that have been won. Stars are kept for other ranks.</summary>
public sealed class ArenaRankStars : BaseScript, IUiComponent
{
    readonly List<ArenaRankStar> _stars = [];

    [Layout] ArenaRankStar starTemplate = null!;

    /// <summary>The places that are seen.</summary>
    public int Count { get; private set; }

    public ArenaRankStar this[int index] => _stars[index];

    public void Setup(int required, int lit)
    {
        Count = required;
        while (_stars.Count < required) _stars.Add(SceneObject.Instantiate(starTemplate, Object));
        for (var i = 0; i < _stars.Count; i++)
        {
            _stars[i].Object.Active = i < required;
            if (i >= required) continue;
            _stars[i].Setup(i < lit);
            _stars[i].canvasGroup.Alpha = 1;
        }
        Layout.Now(Rect);
    }
}
