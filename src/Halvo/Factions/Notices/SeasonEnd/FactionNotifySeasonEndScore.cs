using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The flags of all factions are counted, the winner's last. Then the board leaves, and the winner stands behind it.</summary>
public sealed class FactionNotifySeasonEndScore : BaseScript
{
    readonly List<FactionNotifySeasonEndScoreItem> _items = [];

    [Layout] NotifyWipe wipe = null!;
    [Layout] CanvasGroup rootCanvas = null!;
    [Layout] SceneObject[] itemRoots = [];
    [Layout] FactionNotifySeasonEndScoreItem item = null!;

    /// <summary>In the order of the factions: nobody reads the winner from his place.</summary>
    public IEnumerator Play(List<FactionRankData> places)
    {
        Object.Active = true;
        rootCanvas.Alpha = 0;
        wipe.Prepare();
        var best = places.Max(static place => place.totalFlagCount);
        foreach (var (i, place) in places.OrderBy(static place => place.factionId).Take(itemRoots.Length).Index())
        {
            if (i == _items.Count) _items.Add(SceneObject.Instantiate(item, itemRoots[i]));
            _items[i].Set(place, best);
        }
        while (_items.Exists(static shown => shown.isLoading)) yield return null;
        BaseScene.PlaySe("se_drumroll");
        var show = new Sequence().Append(rootCanvas.FadeTo(1, 4 * Const.spf));
        foreach (var shown in _items) show.Insert(4 * Const.spf, shown.PlayScore());
        yield return show;
        yield return new WaitSeconds((float)(50 * Const.spf));
        yield return wipe.Play();
        Object.Active = false;
    }

    protected override void Format()
    {
        SoundManager.Current?.StopSe("se_drumroll");
        base.Format();
    }
}

/// <summary>A pillar that grows with its flags.</summary>
public sealed class FactionNotifySeasonEndScoreItem : BaseScript
{
    const float Highest = 366, Lowest = 90, NumberY = -56;

    static readonly Color beaten = new(0.62f, 0.58f, 0.68f);

    readonly PictureSlot _emblem = new();

    [Layout] Image pillar = null!;
    [Layout] Sprite[] pillarSprites = [];
    [Layout] WhiteoutImage factionEmblem = null!;
    [Layout] Text scoreText = null!;
    [Layout] Text factionName = null!;
    [Layout] UiRect effectImage = null!;
    [Layout] Image rankImage = null!;
    [Layout] Sprite[] rankSprites = [];

    FactionRankData _place = null!;
    float _height;

    public bool isLoading => _emblem.isLoading;

    int Score
    {
        get;
        set
        {
            field = value;
            scoreText.Value = $"{value:#,0}";
        }
    }

    public void Set(FactionRankData place, int best)
    {
        _place = place;
        _height = Lowest + (Highest - Lowest) * place.totalFlagCount / System.Math.Max(best, 1);
        Score = 0;
        if (place.factionId >= 1 && place.factionId <= pillarSprites.Length) pillar.Sprite = pillarSprites[place.factionId - 1];
        if (place.rank >= 1 && place.rank <= rankSprites.Length) rankImage.Sprite = rankSprites[place.rank - 1];
        pillar.Color = factionEmblem.Color = scoreText.Color = Color.White;
        scoreText.Rect.LocalScale = new(1);
        scoreText.Rect.Y = NumberY;
        pillar.Rect.Y = Lowest - pillar.Rect.Height;
        rankImage.Object.Active = effectImage.Object.Active = false;
        factionName.Value = FactionData.GetName(place.factionId);
        _emblem.LoadInto(factionEmblem, token => FactionData.LoadFactionEmblemAsync(Object, place.factionId, FactionData.FactionEmblemType.Size200x200, token));
    }

    /// <summary>The lower the place, the earlier the number stands still.</summary>
    public Sequence PlayScore()
    {
        var seconds = System.Math.Max(102 - 12 * _place.rank, 12) * Const.spf;
        var isFirst = _place.rank == 1;
        return new Sequence()
            .Append(Tweens.To(() => Score, value => Score = value, _place.totalFlagCount, seconds)).Join(pillar.Rect.MoveYTo(_height - pillar.Rect.Height, seconds))
            .Append(factionEmblem.TweenTo(static image => image.additiveColorFloat, static (image, value) => image.additiveColorFloat = value, 1f, Const.spf)).Join(factionEmblem.Rect.ScaleTo(1.2f, Const.spf))
            .Call(() =>
            {
                if (isFirst) SoundManager.Current?.StopSe("se_drumroll");
                BaseScene.PlaySe("se_drum_attack");
                rankImage.Object.Active = true;
                rankImage.Rect.LocalScale = new(2);
                if (isFirst) Crown();
                else pillar.Color = factionEmblem.Color = beaten;
            })
            .Append(factionEmblem.TweenTo(static image => image.additiveColorFloat, static (image, value) => image.additiveColorFloat = value, 0f, 3 * Const.spf))
            .Join(rankImage.Rect.ScaleTo(1, 3 * Const.spf)).Join(factionEmblem.Rect.ScaleTo(isFirst ? 1.35f : 0.9f, 3 * Const.spf));
    }

    void Crown()
    {
        effectImage.Object.Active = true;
        effectImage.Y = _height + 66;
        // His rays lie behind the others' places.
        Object.Parent!.MoveToBack();
        scoreText.Color = HouseColours.Yellow;
        scoreText.Rect.LocalScale = new(1.6f);
        scoreText.Rect.Y = NumberY * 1.7f;
    }

    protected override void OnDestroy()
    {
        _emblem.Dispose();
        base.OnDestroy();
    }
}
