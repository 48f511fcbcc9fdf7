using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What is fought for, against whom, and how it stands.</summary>
public sealed class BattleMatchingSpotPanel : BaseScript
{
    readonly PictureSlot _spot = new(), _emblem = new();

    [Layout] Image picture = null!;
    [Layout] Image side = null!;
    [Layout] Image emblem = null!;
    [Layout] Text spotName = null!;
    [Layout] StarRow rarity = null!;
    [Layout] Image ratio = null!;

    /// <summary>From far behind to far ahead.</summary>
    [Layout] Sprite[] ratioSprites = [];

    int _shown;

    /// <summary>From 0, far behind, to 4.</summary>
    public static int FindStep(long ally, long opponent)
    {
        var margins = MasterData.phaseWarDominanceLabelPercentageList;
        if (ally + opponent == 0) return 2;
        var share = ally * 100.0 / (ally + opponent);
        return share < 50 - margins[1] ? 0 : share < 50 - margins[0] ? 1 : share < 50 + margins[0] ? 2 : share < 50 + margins[1] ? 3 : 4;
    }

    public void Draw(BattleMatchingState state)
    {
        if (state.seasonSpot?.spotData is not { } spot) return;
        Object.Active = true;
        ratio.Sprite = ratioSprites[FindStep(state.allyScore, state.opponentScore)];
        ratio.SetNativeSize();
        if (_shown == spot.id) return;
        _shown = spot.id;
        spotName.Value = spot.name;
        rarity.number = spot.rarity;
        side.Color = FactionData.GetBrightColor(state.targetFactionId);
        _spot.Load(_ => spot.LoadSpotAsync(picture.Object), sprite => picture.ReplaceSprite(sprite));
        _emblem.Load(token => FactionData.LoadFactionEmblemAsync(emblem.Object, state.targetFactionId, FactionData.FactionEmblemType.Size110x110, token), sprite => emblem.ReplaceSprite(sprite));
    }

    protected override void OnDestroy()
    {
        _spot.Dispose();
        _emblem.Dispose();
        base.OnDestroy();
    }
}
