using Engine;

namespace Halvo;

/// <summary>
/// Takes the cards up from the row one by one. A card of five stars stops in the middle, where nothing is beside it, and goes on
/// from there later.
/// </summary>
public sealed class GachaSkillCardOpenAfterEffectsAnimation : AfterEffectsAnimation
{
    public const float cardOpenSuperX = 566;
    public const float cardOpenNormalX = 756;

    const string Special = "_special";

    /// <summary>Where the cards lie, and the places that go up from there.</summary>
    static readonly float[] RowX = [132, 464, 568, 672, 776];

    [Layout] GachaCardSet[] cards = [];

    /// <summary>What stays of a card in the row.</summary>
    [Layout] StarRow[] rowStars = [];

    int? moving;

    public void PlayOpen(int index, bool isSpecial, System.Action onEnd)
    {
        rowStars[index].number = cards[index].rarity;
        moving = isSpecial ? index : null;
        Play($"open_{index + 1}{(isSpecial ? Special : "")}", onEnd);
    }

    public void PlayLoop(int index)
    {
        moving = null;
        Play($"loop_{index + 1}");
    }

    public void PlayClose(int index, System.Action onEnd)
    {
        moving = null;
        Play($"close_{index + 1}", onEnd);
    }

    /// <summary>The way to the middle is the usual one, only shorter.</summary>
    protected override void OnPostUpdatePerFrame(float deltaTime)
    {
        if (moving is not { } index) return;
        var card = cards[index].Rect;
        var from = RowX[index];
        card.X = from + (card.X - from) * (cardOpenSuperX - from) / (cardOpenNormalX - from);
    }
}
