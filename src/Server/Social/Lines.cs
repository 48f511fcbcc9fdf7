using System.Collections.Generic;
using System.Linq;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What computer players say.</summary>
static class Lines
{
    public static List<string> Of(Master master, WorldLineKind kind, int factionId) =>
        master.World.lines.Where(line => line.kind == kind && (line.factionId ?? factionId) == factionId).Select(line => line.text).ToList();

    public static string Pick(World world, WorldLineKind kind, int factionId) =>
        Of(world.Master, kind, factionId) is { Count: > 0 } lines ? world.Dice.Pick(lines) : "よろしくお願いします！";
}
