using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>The command board of a faction.</summary>
static class Commands
{
    public const int Most = 10;

    /// <summary>Newest first. An executive among the computer players gives the order of the day.</summary>
    public static List<Entry<Command>> Of(World world, int factionId, DateTime now)
    {
        var commands = world.Entries.List<Command>(factionId, EntryKind.Command, now, Most);
        if (Lines.Of(world.Master, WorldLineKind.CommandTitle, factionId).Count == 0 || commands.Exists(command => Clock.GameDay(command.Value.CreatedAt) == Clock.GameDay(now))) return commands;
        var executive = world.Master.Bots.All.Where(bot => bot.factionId == factionId).MaxBy(bot => bot.strength);
        if (executive == null) return commands;
        var order = new Command
        {
            SenderId = executive.id,
            Title = Lines.Pick(world, WorldLineKind.CommandTitle, factionId, now, commands.ConvertAll(static command => command.Value.Title)),
            Message = Lines.Pick(world, WorldLineKind.CommandText, factionId, now, commands.ConvertAll(static command => command.Value.Message)),
            IsOnTop = !commands.Exists(command => command.Value.IsOnTop),
            CreatedAt = now,
            UpdatedAt = now,
        };
        Add(world, factionId, order, now);
        return world.Entries.List<Command>(factionId, EntryKind.Command, now, Most);
    }

    /// <summary>What the board has no room for any more goes.</summary>
    public static void Add(World world, int factionId, Command command, DateTime now)
    {
        world.Entries.Add(factionId, EntryKind.Command, command);
        foreach (var old in world.Entries.List<Command>(factionId, EntryKind.Command, now).Skip(Most)) world.Entries.Remove(old.Id);
    }

    public static void ClearTop(World world, int factionId, DateTime now)
    {
        foreach (var entry in Of(world, factionId, now).Where(entry => entry.Value.IsOnTop))
        {
            entry.Value.IsOnTop = false;
            world.Entries.Save(entry);
        }
    }

    public static FactionCommandChatData View(Entry<Command> entry, People people)
    {
        var sender = people.Of<UserMinimumData>(entry.Value.SenderId);
        return new FactionCommandChatData
        {
            id = entry.Id,
            createdAt = entry.Value.CreatedAt,
            updatedAt = entry.Value.UpdatedAt,
            senderType = Chat.SenderType.User,
            senderId = sender.id,
            senderName = sender.name,
            userSymbolSettingData = sender.userSymbolSettingData,
            isFactionExecutive = true,
            messageType = Chat.MessageType.Message,
            message = entry.Value.Message,
            referenceInfo = [],
            title = entry.Value.Title,
            isDisplayFactionTop = entry.Value.IsOnTop,
        };
    }
}
