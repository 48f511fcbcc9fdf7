using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A phase has ended: where the five factions stand.</summary>
public sealed class FactionNotifyTermEnd : BaseScript
{
    readonly List<FactionNotifyTermEndRankingItem> _rows = [];

    [Layout] FactionNotifyTermEndTween termEndTween = null!;
    [Layout] FactionNotifyTermEndRankingItem row = null!;

    public IEnumerator Play(Season.TermNumber term, List<FactionRankData> places)
    {
        termEndTween.SetTermNumber(term);
        foreach (var (i, place) in places.OrderBy(static place => place.rank).Take(FactionData.RANKING_COUNT).Index())
        {
            if (i == _rows.Count) _rows.Add(SceneObject.Instantiate(row, termEndTween.factionRankRoot[i]));
            _rows[i].Setup(place);
        }
        while (_rows.Exists(static shown => shown.isLoading)) yield return null;
        yield return NotifyTouchScreen.PlayToEnd(termEndTween);
    }
}

public sealed class FactionNotifyTermEndTween : AfterEffectsAnimation
{
    [Layout] Image termEndImage = null!;
    [Layout] Sprite[] labelSprites = [];
    [Layout] public SceneObject[] factionRankRoot { get; private set; } = [];

    public void SetTermNumber(Season.TermNumber term)
    {
        termEndImage.Sprite = labelSprites[term == Season.TermNumber.Recapture ? 1 : 0];
        termEndImage.SetNativeSize();
    }
}

public sealed class FactionNotifyTermEndRankingItem : BaseScript
{
    readonly PictureSlot _emblem = new();
    readonly PictureSlot _ground = new();

    [Layout] Image rankingBg = null!;
    [Layout] Image rankImage = null!;
    [Layout] Sprite[] rankSprites = [];
    [Layout] Image factionEmblem = null!;
    [Layout] Text factionName = null!;
    [Layout] Text scoreText = null!;

    public bool isLoading => _emblem.isLoading || _ground.isLoading;

    public void Setup(FactionRankData place)
    {
        if (place.rank >= 1 && place.rank <= rankSprites.Length) rankImage.Sprite = rankSprites[place.rank - 1];
        factionName.Value = FactionData.GetName(place.factionId);
        scoreText.Value = string.Create(CultureInfo.InvariantCulture, $"スコア {place.totalFlagCount:#,0}");
        _ground.LoadInto(rankingBg, token => FactionData.LoadFactionNotifyRankingBgAsync(Object, place.factionId, token));
        _emblem.LoadInto(factionEmblem, token => FactionData.LoadFactionEmblemAsync(Object, place.factionId, FactionData.FactionEmblemType.Size110x110, token));
    }

    protected override void OnDestroy()
    {
        _emblem.Dispose();
        _ground.Dispose();
        base.OnDestroy();
    }
}
