using System;
using Engine;

namespace Halvo;

/// <summary>The numbers and words that fly over one fighter. All fighters share what flies.</summary>
public sealed partial class BattleFlyingObjectController : Component, IUiComponent, IDisposable
{
    public bool IsPlaying() => false;

    /// <param name="waitPrevious">Takes its turn behind what waits already.</param>
    public void PlayFlyingNumber(int amount, bool isCritical, bool isDamage, bool waitPrevious)
    {
    }

    /// <param name="waitForNextRelease">Seconds after which the next one may start; 0 starts this one at once.</param>
    public void PlayFlyingText(string text, float offsetY, float wait, bool isUp, float waitForNextRelease)
    {
    }

    public void PlayFlyingTextForNullify(string text, float offsetY, float wait, bool isUp, float waitForNextRelease)
    {
    }

    /// <summary>How often something still works; below 1 that it is over.</summary>
    public void PlayFlyingCount(int count, float offsetY, float wait, bool isUp, float waitForNextRelease)
    {
    }

    public void PlayFlyingAdditionalAttackNumber(int amount, bool leftTureOrRightFalse)
    {
    }

    /// <summary>One of several hits, shown as the sum so far.</summary>
    /// <param name="damageCount">How many hits will come in all.</param>
    public void PlayFlyingAdditionNumber(BattleAdditionNumberIdetifier identifier, int amount, bool isCritical, bool isColorfulNumber, int damageCount)
    {
    }

    public bool IsDisposed() => false;

    public void Dispose()
    {
    }
}
