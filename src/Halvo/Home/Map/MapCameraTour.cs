using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>While the player is at home, the camera visits the places of the town that matter to him.</summary>
public sealed class MapCameraTour : Component
{
    const double Move = 0.5;
    const double Rest = 1.5;

    Sequence? tour;

    public void Stop()
    {
        tour?.Kill();
        tour = null;
    }

    /// <summary>To the player's own house, and unless there is war on to the gacha and the shops, again and again.</summary>
    public void Begin(MapIconSetting? own, MapIconSetting? gacha, MapIconSetting? shop, bool isInBattle, DateTime now)
    {
        Stop();
        tour = new Sequence();
        Visit(tour, null, own);
        if (isInBattle) return;
        if (GachaData.HasEventGacha(now))
        {
            tour.Wait(Rest);
            Visit(tour, own, gacha);
            return;
        }
        var round = new Sequence().Wait(Rest);
        Visit(round, own, gacha);
        round.Wait(Rest);
        Visit(round, gacha, shop);
        round.Wait(Rest);
        Visit(round, shop, own);
        tour.Append(round.Loops(int.MaxValue));
    }

    void Visit(Sequence way, MapIconSetting? from, MapIconSetting? to)
    {
        if (to == null) return;
        if (from != null) way.Call(from.HideBalloonByScale);
        var place = to.root.Placement.Position - Object.Parent!.Placement.Position;
        way.Append(Placement.MoveLocalTo(new(place.X, place.Y + 1.3f, -15), Move)).Call(() =>
        {
            to.PlayBalloonAppear();
            to.PlayEffect();
        });
    }
}
