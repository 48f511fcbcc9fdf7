using Ardun.Collections;
using Engine;

namespace Halvo;

/// <summary>Marks an effect that a pool lends out.</summary>
public sealed class EnhanceSkillEffect : Component, IReusable
{
    public void Cleanup()
    {
    }

    public void Reset()
    {
    }
}
