using System;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Somebody that the player has fought beside.</summary>
sealed class Companion(World world, Player player, Combatant ally, DateTime now)
{
    readonly long id = ally.UserId!.Value;

    public UserNormalData User { get; } = new People(world, now).Of<UserNormalData>(ally.UserId!.Value);

    public CharacterAvatarData Character { get; } = new()
    {
        id = ally.Player!.CharacterId, userId = ally.UserId!.Value, characterMasterId = (int)ally.MasterId, level = ally.Player.Level,
        equippedBattleItem = ally.Player.Outfit, equippedVisualBattleItem = ally.Player.Look,
    };

    public bool IsTeammate => world.Society.TeamOf(player.Id) is { } team && team == world.Society.TeamOf(id);

    public bool IsFriend => player.Friends.Exists(friend => friend.UserId == id);
}
