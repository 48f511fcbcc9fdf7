using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Battle;

/// <summary>Every effect of a fight at the place where the game shows it, four moments of each.</summary>
public sealed class EffectsStop : SampleStop
{
    const float Scale = 1.15f;
    static readonly float[] moments = [0.07f, 0.13f, 0.16f, 0.24f];
    static readonly Area part = new(568 - 130, 320 - 150, 260, 300);

    /// <summary>Heights above the feet, by the numbers in the master data.</summary>
    static readonly Dictionary<long, float> heights = new() { [2] = 1.62f, [3] = 0.81f, [4] = 0 };

    public override string Name => "effects";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        Cast.Open();
        var figure = Cast.Add(visitor, Cast.Look(Cast.Ren), 0, -1.2f, Scale);
        figure.sortingOrder = 0;
        var places = MasterData.skillmotioneffects.Select(row => (IDictionary<string, object?>)JsonValue.Parse(row.data)!)
            .Where(data => data.ContainsKey("name")).DistinctBy(data => data["name"])
            .ToDictionary(data => (string)data["name"]!, data => (Height: Number(data, "spawnPos", 3), Layer: Number(data, "layer", 1)));
        foreach (var sheet in Layouts.All.Where(path => path.StartsWith("Effects/Comp", StringComparison.Ordinal)).Select(path => path.Split('/')[^1])
            .Where(name => name != "EF_battle_passive_aura").Order(StringComparer.Ordinal).Chunk(10).Index())
            Film(visitor, $"{sheet.Index + 1}", sheet.Item.Select(name => (name, "", places.GetValueOrDefault(name, (4, 1)))));
        Film(visitor, "aura", new[] { "Invoke", "Break", "BreakWithReleaseText", "Reflection" }.Select(show => ("EF_battle_passive_aura", show, (3L, 1L))));
    }

    static void Film(Visitor visitor, string title, IEnumerable<(string Name, string Show, (long Height, long Layer) Place)> effects)
    {
        BattleEffectBase? effect = null;
        visitor.Sheet(title, moments.Length * 2, effects.SelectMany(one => moments.Select((_, i) => (one, i))), step =>
        {
            var ((name, show, place), i) = step;
            if (i == 0)
            {
                effect?.Object.Destroy();
                effect = Begin(name, show, heights[place.Height]);
                // Under the feet, or before the figure.
                effect.sortingOrder = place.Layer is 2 or 3 ? -2 : 2;
            }
            visitor.Wait(moments[i]);
        }, part);
        effect?.Object.Destroy();
    }

    static long Number(IDictionary<string, object?> data, string key, long usual) => data.TryGetValue(key, out var value) ? Convert.ToInt64(value) : usual;

    static BattleEffectBase Begin(string name, string show, float height)
    {
        var effect = BattleEffectBase.Create(name) ?? throw new TourException($"there is no effect {name}");
        effect.Placement.LocalPosition = new Vector3(0, -1.2f + height * Scale, 0);
        effect.scale = new Vector3(show.Length > 0 ? 0.008f * Scale : Scale);
        effect.animName = show;
        effect.loop = name.EndsWith("_loop", StringComparison.Ordinal);
        if (show.StartsWith('B') || show == "Reflection") effect.color = Color.Parse("#0f0");
        if (effect is BattleStretchableEffect chain) chain.Play(1, 0.3f);
        else effect.PlayAfterDelay(0);
        return effect;
    }
}
