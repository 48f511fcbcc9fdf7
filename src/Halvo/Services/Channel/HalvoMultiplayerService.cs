/*
 * Declares the typed events of the pushed channel and ties each to the pair of namespace code and
 * event code that marks its frames. Subscribing passes the pair and the handler to the base class,
 * which keeps one subscription per pair; when a frame arrives, the base looks up its pair, fills a
 * message of the event's type and calls the handlers. Nothing is stored here. Add and remove of an
 * event must name the same pair, and two events with different message types must not share one.
 */
using Halvo.Models.Messages;

namespace Halvo.Models.Service;

/// <summary>The events that the server pushes.</summary>
public sealed class HalvoMultiplayerService : HalvoMultiplayerServiceBase
{
    /// <summary>
    /// Handlers run one after another in the order they were added and receive the same message
    /// object, so a handler that changes it changes it for the next. An exception in one keeps the
    /// later ones from running.
    /// </summary>
    public event MultiplayerEventHandler<PingPongMessage> OnPingPong
    {
        // EventData is a record struct and compares by value, so the new one made here finds the
        // entry that an earlier add created.
        add => AddEventHandler(new EventData(0, 1), value);
        // With another pair the handler would stay subscribed. Removal goes by delegate equality,
        // so pass the same method or the stored delegate; a second lambda with the same text need
        // not match.
        remove => RemoveEventHandler(new EventData(0, 1), value);
    }

    /// <summary>
    /// Namespace 1 holds stamps and chat messages, told apart by the event codes 1 and 2.
    /// </summary>
    public event MultiplayerEventHandler<ChatStampMessage> OnChatStamp
    {
        add => AddEventHandler(new EventData(1, 1), value);
        remove => RemoveEventHandler(new EventData(1, 1), value);
    }

    public event MultiplayerEventHandler<ChatMessageMessage> OnChatMessage
    {
        add => AddEventHandler(new EventData(1, 2), value);
        remove => RemoveEventHandler(new EventData(1, 2), value);
    }

    /// <summary>
    /// Namespace 2 holds the room events. Event codes repeat across namespaces: (1, 1), (2, 1) and
    /// (3, 1) are three different keys.
    /// </summary>
    public event MultiplayerEventHandler<RoomJoinMessage> OnRoomJoin
    {
        add => AddEventHandler(new EventData(2, 1), value);
        remove => RemoveEventHandler(new EventData(2, 1), value);
    }

    public event MultiplayerEventHandler<RoomLeaveMessage> OnRoomLeave
    {
        add => AddEventHandler(new EventData(2, 2), value);
        remove => RemoveEventHandler(new EventData(2, 2), value);
    }

    public event MultiplayerEventHandler<RoomChangeMainCharacterMessage> OnRoomChangeMainCharacter
    {
        add => AddEventHandler(new EventData(2, 3), value);
        remove => RemoveEventHandler(new EventData(2, 3), value);
    }

    public event MultiplayerEventHandler<RoomChangeUserStatusMessage> OnRoomChangeUserStatus
    {
        add => AddEventHandler(new EventData(2, 4), value);
        remove => RemoveEventHandler(new EventData(2, 4), value);
    }

    public event MultiplayerEventHandler<RoomChangePrivacyTypeMessage> OnRoomChangePrivacyType
    {
        add => AddEventHandler(new EventData(2, 5), value);
        remove => RemoveEventHandler(new EventData(2, 5), value);
    }

    public event MultiplayerEventHandler<RoomOwnershipDelegatedMessage> OnRoomOwnershipDelegated
    {
        add => AddEventHandler(new EventData(2, 6), value);
        remove => RemoveEventHandler(new EventData(2, 6), value);
    }

    /// <summary>
    /// The codes jump from 6 to 8. A frame (2, 7) finds no subscription in the base and is dropped
    /// without a message being built.
    /// </summary>
    public event MultiplayerEventHandler<RoomEmoticonMessage> OnRoomEmoticon
    {
        add => AddEventHandler(new EventData(2, 8), value);
        remove => RemoveEventHandler(new EventData(2, 8), value);
    }

    public event MultiplayerEventHandler<RoomMemberAllReadyMessage> OnRoomMemberAllReady
    {
        add => AddEventHandler(new EventData(2, 9), value);
        remove => RemoveEventHandler(new EventData(2, 9), value);
    }

    /// <summary>
    /// Start, confirmation and cancellation of a matching are separate events in namespace 3; a
    /// subscriber to one hears nothing of the others.
    /// </summary>
    public event MultiplayerEventHandler<MatchingStartMessage> OnMatchingStart
    {
        add => AddEventHandler(new EventData(3, 1), value);
        remove => RemoveEventHandler(new EventData(3, 1), value);
    }

    public event MultiplayerEventHandler<MatchingConfirmMessage> OnMatchingConfirm
    {
        add => AddEventHandler(new EventData(3, 2), value);
        remove => RemoveEventHandler(new EventData(3, 2), value);
    }

    public event MultiplayerEventHandler<MatchingCanceledMessage> OnMatchingCanceled
    {
        add => AddEventHandler(new EventData(3, 3), value);
        remove => RemoveEventHandler(new EventData(3, 3), value);
    }

    /// <summary>
    /// Namespace 4 holds the battle events. A further event needs the code that the server sends,
    /// the same pair in both accessors, and a message type that derives from MsgPackProtocolObject
    /// and has a parameterless constructor. Codes are bytes, so a literal above 255 does not
    /// compile.
    /// </summary>
    public event MultiplayerEventHandler<BattleMoveActionMessage> OnBattleMoveAction
    {
        add => AddEventHandler(new EventData(4, 1), value);
        remove => RemoveEventHandler(new EventData(4, 1), value);
    }

    public event MultiplayerEventHandler<BattleSkillActionMessage> OnBattleSkillAction
    {
        add => AddEventHandler(new EventData(4, 2), value);
        remove => RemoveEventHandler(new EventData(4, 2), value);
    }

    public event MultiplayerEventHandler<BattleOrderProceedMessage> OnBattleOrderProceed
    {
        add => AddEventHandler(new EventData(4, 3), value);
        remove => RemoveEventHandler(new EventData(4, 3), value);
    }

    public event MultiplayerEventHandler<BattleEndMessage> OnBattleEnd
    {
        add => AddEventHandler(new EventData(4, 4), value);
        remove => RemoveEventHandler(new EventData(4, 4), value);
    }

    public event MultiplayerEventHandler<BattleInitialPositionChangedMessage> OnBattleInitialPositionChanged
    {
        add => AddEventHandler(new EventData(4, 6), value);
        remove => RemoveEventHandler(new EventData(4, 6), value);
    }

    public event MultiplayerEventHandler<BattleInitialPositionConfirmMessage> OnBattleInitialPositionConfirm
    {
        add => AddEventHandler(new EventData(4, 7), value);
        remove => RemoveEventHandler(new EventData(4, 7), value);
    }

    public event MultiplayerEventHandler<BattleUserRematchMessage> OnBattleUserRematch
    {
        add => AddEventHandler(new EventData(4, 8), value);
        remove => RemoveEventHandler(new EventData(4, 8), value);
    }

    public event MultiplayerEventHandler<BattleAiModeChangedMessage> OnBattleAiModeChanged
    {
        add => AddEventHandler(new EventData(4, 9), value);
        remove => RemoveEventHandler(new EventData(4, 9), value);
    }

    /// <summary>
    /// Public and private emoticons are two keys with two message types. If they shared a pair, the
    /// cast in AddEventHandler would throw as soon as both events had a subscriber.
    /// </summary>
    public event MultiplayerEventHandler<BattlePublicEmoticonMessage> OnBattlePublicEmoticon
    {
        add => AddEventHandler(new EventData(4, 11), value);
        remove => RemoveEventHandler(new EventData(4, 11), value);
    }

    public event MultiplayerEventHandler<BattlePrivateEmoticonMessage> OnBattlePrivateEmoticon
    {
        add => AddEventHandler(new EventData(4, 12), value);
        remove => RemoveEventHandler(new EventData(4, 12), value);
    }

    public event MultiplayerEventHandler<BattleOrderEndMessage> OnBattleOrderEnd
    {
        add => AddEventHandler(new EventData(4, 13), value);
        remove => RemoveEventHandler(new EventData(4, 13), value);
    }

    public event MultiplayerEventHandler<BattleBattleCharacterToActiveMessage> OnBattleBattleCharacterToActive
    {
        add => AddEventHandler(new EventData(4, 14), value);
        remove => RemoveEventHandler(new EventData(4, 14), value);
    }

    public event MultiplayerEventHandler<BattleTalkMessage> OnBattleTalk
    {
        add => AddEventHandler(new EventData(4, 15), value);
        remove => RemoveEventHandler(new EventData(4, 15), value);
    }

    public event MultiplayerEventHandler<BattleLoadingCompletedMessage> OnBattleLoadingCompleted
    {
        add => AddEventHandler(new EventData(4, 16), value);
        remove => RemoveEventHandler(new EventData(4, 16), value);
    }

    public event MultiplayerEventHandler<BattleChainBurstRequestedMessage> OnBattleChainBurstRequested
    {
        add => AddEventHandler(new EventData(4, 17), value);
        remove => RemoveEventHandler(new EventData(4, 17), value);
    }

    public event MultiplayerEventHandler<BattleChainBurstInvokedMessage> OnBattleChainBurstInvoked
    {
        add => AddEventHandler(new EventData(4, 18), value);
        remove => RemoveEventHandler(new EventData(4, 18), value);
    }

    public event MultiplayerEventHandler<BattleStartReserveTimeMessage> OnBattleStartReserveTime
    {
        add => AddEventHandler(new EventData(4, 19), value);
        remove => RemoveEventHandler(new EventData(4, 19), value);
    }

    public event MultiplayerEventHandler<BattleProceedOrderRequestedMessage> OnBattleProceedOrderRequested
    {
        add => AddEventHandler(new EventData(4, 20), value);
        remove => RemoveEventHandler(new EventData(4, 20), value);
    }

    /// <summary>
    /// Team chat has namespace 5, apart from the chat in namespace 1, so OnChatMessage does not
    /// fire for it.
    /// </summary>
    public event MultiplayerEventHandler<TeamChatMessagePostedMessage> OnTeamChatMessagePosted
    {
        add => AddEventHandler(new EventData(5, 1), value);
        remove => RemoveEventHandler(new EventData(5, 1), value);
    }

    /// <summary>
    /// Arena rooms have namespace 7 and message types of their own. A join there, (7, 1), does not
    /// raise OnRoomJoin, (2, 1), so code that serves both kinds of room subscribes to both.
    /// </summary>
    public event MultiplayerEventHandler<ArenaRoomJoinMessage> OnArenaRoomJoin
    {
        add => AddEventHandler(new EventData(7, 1), value);
        remove => RemoveEventHandler(new EventData(7, 1), value);
    }

    public event MultiplayerEventHandler<ArenaRoomLeaveMessage> OnArenaRoomLeave
    {
        add => AddEventHandler(new EventData(7, 2), value);
        remove => RemoveEventHandler(new EventData(7, 2), value);
    }

    public event MultiplayerEventHandler<ArenaRoomDissolveMessage> OnArenaRoomDissolve
    {
        add => AddEventHandler(new EventData(7, 3), value);
        remove => RemoveEventHandler(new EventData(7, 3), value);
    }

    /// <summary>
    /// Delegated ownership has code 4 here but 6 in namespace 2, so codes cannot be carried over
    /// from the room events.
    /// </summary>
    public event MultiplayerEventHandler<ArenaRoomOwnershipDelegatedMessage> OnArenaRoomOwnershipDelegated
    {
        add => AddEventHandler(new EventData(7, 4), value);
        remove => RemoveEventHandler(new EventData(7, 4), value);
    }
}
