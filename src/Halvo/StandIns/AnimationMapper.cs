using System.Collections.Generic;

namespace Halvo;

public static class AnimationMapper
{
    public static IReadOnlyDictionary<string, string> Default { get; } =
        new Dictionary<string, string> { ["attack_impact"] = "punch_normal", ["attack_impact_to_self"] = "throw_up" };
}
