/*
 * Switches a graphic off, or on with an alpha that pulses, and remembers the state so that a
 * repeated call neither restarts the pulse nor resets the alpha.
 */
using Engine;

namespace Halvo;

public sealed partial class SerifManager
{
    /// <summary>The pulsing sign that there is more to hear.</summary>
    public sealed class NextAnchor
    {
        [Layout] Graphic? nextAnchor = null;

        [Layout] float hideAlpha = 0.1f;

        /// <summary>Seconds from faint to full.</summary>
        [Layout] float delay = 0.5f;

        /// <summary>
        /// True at first, so that a first call with false gets past the check and really switches
        /// the graphic off.
        /// </summary>
        bool isActive = true;
        Tween? nextAnchorTween;

        public void SetActive(bool isActive)
        {
            if (nextAnchor.IsGone() || isActive == this.isActive) return;
            nextAnchorTween?.Kill();
            this.isActive = isActive;
            nextAnchor.Object.Active = isActive;
            nextAnchor.Color = nextAnchor.Color.WithAlpha(hideAlpha);
            nextAnchorTween = isActive ? nextAnchor.FadeTo(1, delay).Loops(kind: LoopKind.BackAndForth) : null;
        }
    }
}
