/*
 * Numbers the kinds of sender, message and reference that ChatData and ChatReferenceData carry.
 */
namespace Halvo.Models.Data;

public static class Chat
{
    public enum SenderType { User = 1, Npc = 2 }

    public enum MessageType { Message = 1, Stamp = 2 }

    public enum ReferenceType { User = 1, Team = 2, Spot = 3, Room = 4, ArenaRoom = 5, RookieRoom = 6, BondBoost = 7 }
}
