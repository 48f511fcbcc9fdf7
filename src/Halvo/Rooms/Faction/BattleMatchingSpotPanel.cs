using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What is fought for, against whom, and how it stands.</summary>
public sealed class BattleMatchingSpotPanel : BaseScript
{
    const float RippleSeconds = 2, RippleScale = 2;

    readonly PictureSlot _spot = new(), _emblem = new();

    [Layout] Image picture = null!;
    [Layout] Image side = null!;
    [Layout] Image emblem = null!;
    [Layout] Text spotName = null!;
    [Layout] StarRow rarity = null!;
    [Layout] Image ratio = null!;

    /// <summary>From far behind to far ahead.</summary>
    [Layout] Sprite[] ratioSprites = [];

    /// <summary>Only while factions take back what is theirs: an attack, or the defence of an own place.</summary>
    [Layout] Image battleTypeText = null!;
    [Layout] Sprite[] battleTypeSprites = [];

    /// <summary>They run out behind it, one after the other.</summary>
    [Layout] Image[] ripples = [];
    [Layout] Sprite[] rippleSprites = [];

    int _shown;
    float _time;

    public void Draw(BattleMatchingState state, bool isRecapture)
    {
        if (state.seasonSpot?.spotData is not { } spot) return;
        Object.Active = true;
        ratio.Sprite = ratioSprites[Dominance.FindStep(state.allyScore, state.opponentScore)];
        ratio.SetNativeSize();
        var kind = isRecapture && state.seasonSpot.IsMyFactionOwnSpot() ? 1 : 0;
        battleTypeText.Object.Active = isRecapture;
        battleTypeText.ReplaceSprite(battleTypeSprites[kind]);
        battleTypeText.SetNativeSize();
        foreach (var ripple in ripples) ripple.Sprite = rippleSprites[kind];
        if (_shown == spot.id) return;
        _shown = spot.id;
        spotName.Value = spot.name;
        rarity.number = spot.rarity;
        side.Color = FactionData.GetToneColor(state.targetFactionId);
        _spot.Load(_ => spot.LoadSpotAsync(picture.Object), sprite => picture.ReplaceSprite(sprite));
        _emblem.Load(token => FactionData.LoadFactionEmblemAsync(emblem.Object, state.targetFactionId, FactionData.FactionEmblemType.Size110x110, token), sprite => emblem.ReplaceSprite(sprite));
    }

    protected override void OnUpdate()
    {
        _time += Time.Delta;
        for (var i = 0; i < ripples.Length; i++)
        {
            var part = (_time / RippleSeconds + (float)i / ripples.Length) % 1;
            ripples[i].Rect.LocalScale = new(RippleScale * part, RippleScale * part, 1);
            ripples[i].Color = Color.White.WithAlpha(1 - part * part * part);
        }
    }

    protected override void OnDestroy()
    {
        _spot.Dispose();
        _emblem.Dispose();
        base.OnDestroy();
    }
}
