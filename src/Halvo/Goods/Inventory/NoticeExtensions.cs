using Engine;

namespace Halvo;

/// <summary>Notices that there is nothing to show.</summary>
static class NoticeExtensions
{
    const double FadeSeconds = 0.2;

    /// <summary>Comes or goes; one that is already as wanted stays as it is.</summary>
    public static void FadeNotice(this ColorTintGroup notice, bool isShown)
    {
        // One that is still going turns round where it stands.
        var isFading = Tweens.IsActive(notice);
        if (notice.Object.Active == isShown && !isFading) return;
        Tweens.Kill(notice);
        notice.Object.Active = true;
        if (!isFading) notice.tintColor = Color.White.WithAlpha(isShown ? 0 : 1);
        notice.UpdateGraphics(includeInactive: true);
        var fade = notice.TweenTo(static n => n.alpha, static (n, alpha) => n.alpha = alpha, isShown ? 1 : 0, FadeSeconds);
        fade.OnComplete(() =>
        {
            // Also if its list was hidden meanwhile.
            notice.tintColor = Color.White;
            notice.Object.Active = isShown;
        });
    }
}
