using System;

namespace Halvo.Server;

static class Outfitter
{
    public static Gear Make(World world, Player player, int masterId, int level, DateTime now)
    {
        var kind = world.Master.Gear[masterId];
        var gear = new Gear
        {
            Id = world.Meta.NextId(),
            MasterId = masterId,
            Level = level,
            Experience = world.Master.Curves.Needed(kind, level) ?? 0,
            CreatedAt = now,
            UpdatedAt = now,
        };
        player.Gear.Add(gear);
        return gear;
    }
}
