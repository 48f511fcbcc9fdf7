using System;

namespace Halvo.Server;

/// <summary>Battles in the arena tire. Time takes it away, and up to a point it does not matter.</summary>
static class Weariness
{
    public static int Points(Master master, Fighter fighter, DateTime now)
    {
        var rested = (int)Math.Floor((now - fighter.TiredAt).TotalSeconds / Math.Max(1, master.Constant("need_recover_tiredness_point_second")));
        return Math.Max(0, fighter.Tiredness - Math.Max(0, rested));
    }

    public static void Tire(Master master, Fighter fighter, DateTime now) => (fighter.Tiredness, fighter.TiredAt) = (
        Math.Min(Points(master, fighter, now) + master.Constant("arena_consume_tiredness_point"), master.Constant("arena_character_max_tiredness_point")), now);

    /// <summary>What is left of the hit points, in the same steps as on the player's screen.</summary>
    public static int Hp(Master master, int hp, int points)
    {
        var steps = (int)MathF.Floor(points * 0.2f) - 4;
        if (points <= master.Constant("arena_character_tiredness_point_borderline") || steps <= 0) return hp;
        var penalty = MathF.Round(MathF.Ceiling(MathF.Pow(steps, 1.6f) * 1000) * 0.1f);
        return Math.Clamp((int)MathF.Ceiling((100 - penalty * 0.01f) * hp * 0.01f), 1, hp);
    }
}
