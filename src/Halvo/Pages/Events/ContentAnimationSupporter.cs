using Engine;

namespace Halvo.EventPage;

/// <summary>Plays when its panel comes to the middle.</summary>
[PageElement]
public sealed class ContentAnimationSupporter : PageContentsComponent
{
    [Layout("animation")] ClipPlayer? player = null;
    [Layout] bool isOnlyOnce = false;

    bool hasPlayed;

    /// <summary>Shows the first picture of the animation.</summary>
    public void InitAnimation()
    {
        if (player == null) return;
        player.Clip?.Pose(player.Object, 0);
        hasPlayed = false;
    }

    public void PlayAnimation()
    {
        if (player == null || isOnlyOnce && hasPlayed) return;
        player.Play();
        hasPlayed = true;
    }

    /// <summary>What plays only once stays as it has ended.</summary>
    public void ResetAnimation()
    {
        if (isOnlyOnce || player == null) return;
        player.Stop();
        InitAnimation();
    }
}
