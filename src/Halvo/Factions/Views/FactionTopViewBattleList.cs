using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>All battles of the running period, those of attack first; it ends with them.</summary>
public sealed class FactionTopViewBattleList : FactionTopViewBase
{
    const float Tick = 0.5f, Pitch = 281;

    [Layout] FactionTopBattleSpot[] cards = [];
    [Layout] Text battleRemainTime = null!;
    [Layout] Text rookieGuide = null!;

    bool _isOpen;

    /// <summary>Newcomers get one battle, not a choice.</summary>
    public IReadOnlyList<FactionTopBattleSpot> spots => MyUserData.IsRookie() ? cards[..1] : cards;

    public static List<PhaseWarData> SortPhaseWarDatas(IReadOnlyCollection<PhaseWarData> wars, int factionId) =>
        [.. wars.OrderBy(war => war.defenseFactionId == null ? 2 : war.defenseFactionId == factionId ? 1 : 0)];

    /// <summary>The cards lie there.</summary>
    public void Arrive()
    {
        _isOpen = true;
        foreach (var card in spots.Where(static card => card is { Object.Active: true, isShowBoost: true })) card.boost.Show();
    }

    /// <summary>Back again after the choice of the party.</summary>
    public void ShowView()
    {
        foreach (var part in parts) part.Show();
        _isOpen = true;
    }

    public Sequence HideView()
    {
        _isOpen = false;
        var hiding = new Sequence().Wait(0.01);
        foreach (var part in parts) hiding.Join(part.Hide());
        return hiding;
    }

    protected override void Init()
    {
        base.Init();
        Repeat(Tick, Tick, UpdateTime);
    }

    protected override void SetupUI()
    {
        var wars = SortPhaseWarDatas(info.phaseWars, MyUserData.Instance!.user.factionId).FindAll(static war => war.spot != null);
        var count = Math.Min(wars.Count, spots.Count);
        for (var i = 0; i < cards.Length; i++)
        {
            cards[i].Object.Active = i < count;
            if (i >= count) continue;
            cards[i].Rect.X = (i - (count - 1) / 2f) * Pitch;
            cards[i].Setup(factionTopScene, currentPhaseData, wars[i]);
        }
        rookieGuide.Object.Active = MyUserData.IsRookie();
    }

    void UpdateTime()
    {
        if (!isSetup) return;
        // Whoever has gone back does not want to be fetched out of whatever he looks at now.
        _isOpen &= factionTopScene.isInBattleList;
        if (!_isOpen) return;
        var now = DateTimeUtil.Now;
        if (currentPhaseData.GetCurrentWarPeriodEndAt(now) is { } end)
        {
            var left = end - now;
            battleRemainTime.Value = left < TimeSpan.Zero ? "" : $"終了まで <color={HouseColours.Yellow}><size=32>{left.ToValue()}</size></color> {left.ToUnitString()}";
            return;
        }
        _isOpen = false;
        factionTopScene.Reload();
    }
}
