using Engine;

namespace Halvo;

/// <summary>A motion for whose end somebody waits. It has ended too when another one has taken its place, or if it never began.</summary>
public sealed class PlayedMotion
{
    public TrackEntry? Entry { get; set; }

    public bool HasEnded { get; set; }

    public bool IsOver => HasEnded || Entry is null or { IsComplete: true } or { IsReplaced: true };

    public SkeletonMotion? Motion => Entry?.Motion;
}
