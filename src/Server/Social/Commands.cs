using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The command board of a faction.</summary>
static class Commands
{
    public const int Most = 10;

    public static List<Entry<Command>> Of(World world, int factionId, DateTime now) => world.Entries.List<Command>(factionId, EntryKind.Command, now, Most);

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
