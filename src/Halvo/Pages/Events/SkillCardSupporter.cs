using System.Globalization;
using Engine;

namespace Halvo.EventPage;

/// <summary>A place for a skill card.</summary>
[PageElement]
public sealed class SkillCardSupporter : PageContentsComponent
{
    [Layout("skillId")] string source = "";

    /// <summary>The card shows its value.</summary>
    [Layout] public bool HasHeaderInfo { get; private set; }

    public int skillId { get; set; }

    public override void ReplaceSource(ReplaceDelegate replace)
    {
        if (int.TryParse(replace(source), NumberStyles.Integer, CultureInfo.InvariantCulture, out var parsed)) skillId = parsed;
    }
}
