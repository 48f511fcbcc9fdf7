/*
 * Shows the emblems of the two factions at war over a spot in a balloon that grows, flushes,
 * shakes and shrinks away. Setup picks the sides and the full size and leaves the balloon at scale
 * zero, so nothing is seen until Play. Play runs a single round; Kill stops it and restores the
 * resting look. Without a war Setup switches the whole object off.
 */
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who fights for a spot: pops up beside its mark, heats up, and goes again.</summary>
public sealed class MapViewBalloonBattle : BaseScript
{
    const float OwnScale = 1.5f;

    static readonly Color heat = new(1, 0.4f, 0.3f);

    readonly PictureSlot _left = new();
    readonly PictureSlot _right = new();

    [Layout] Image leftFactionEmblem = null!;
    [Layout] Image rightFactionEmblem = null!;

    Sequence? _sequence;
    float _scale = 1;

    /// <summary>The holder of the spot stands on the right; where there is none, the player's side on the left.</summary>
    public void Setup(PhaseWarMinimumData? war)
    {
        Object.Active = war != null;
        Rect.LocalScale = Vector3.Zero;
        if (war == null) return;
        var own = MyUserData.Instance!.user.factionId;
        var (left, right) = (war.entries[0].factionId, war.entries[1].factionId);
        // A war of the player's own faction is shown half as large again.
        _scale = left == own || right == own ? OwnScale : 1;
        // With owner 3 and entries 3 and 5 the sides are swapped, so 3 stands on the right. On a
        // free spot with entries 3 and 5, a player of 5 causes the swap and gets the left. In a
        // free spot's war between others the order of the entries stays.
        if (war.spot.ownerFactionId is { } owner ? owner == left : right == own) (left, right) = (right, left);
        Load(_left, leftFactionEmblem, left);
        Load(_right, rightFactionEmblem, right);
    }

    public void Play()
    {
        // Brings scale and colours back to the start, so a round begun in the middle of another
        // does not run on from a half-grown, reddened balloon.
        Kill();
        _sequence = new Sequence()
            .Append(Rect.ScaleTo(_scale, 0.2).Ease(Ease.OutBack)).Wait(0.2)
            .Append(leftFactionEmblem.ColorTo(heat, 0.2)).Join(rightFactionEmblem.ColorTo(heat, 0.2))
            .Join(leftFactionEmblem.Rect.Shake(0.5, new Vector3(0.1f, 0.1f, 0), 30)).Join(rightFactionEmblem.Rect.Shake(0.5, new Vector3(0.1f, 0.1f, 0), 30))
            .Append(leftFactionEmblem.ColorTo(Color.White, 0.2)).Join(rightFactionEmblem.ColorTo(Color.White, 0.2)).Wait(0.5)
            .Append(Rect.ScaleTo(0, 0.2).Ease(Ease.InBack))
            .OnEnd(() => _sequence = null);
    }

    public void Kill()
    {
        _sequence?.Kill();
        Rect.LocalScale = Vector3.Zero;
        leftFactionEmblem.Color = rightFactionEmblem.Color = Color.White;
    }

    protected override void OnDestroy()
    {
        _left.Dispose();
        _right.Dispose();
        base.OnDestroy();
    }

    static void Load(PictureSlot slot, Image emblem, int factionId) =>
        slot.Load(token => FactionData.LoadFactionEmblemAsync(emblem.Object, factionId, FactionData.FactionEmblemType.Size110x110, token), sprite => emblem.ReplaceSprite(sprite));
}
