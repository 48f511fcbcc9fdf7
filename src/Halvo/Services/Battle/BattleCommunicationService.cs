using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>Words and flags. Nobody stops a running fight to tell that one of them was refused or lost: the battle tells it in a line.</summary>
public sealed class BattleCommunicationService : HalvoServiceBase<BattleCommunicationService.Api>
{
    public enum Api { PublicEmoticon, PrivateEmoticon, Talk }

    public Operation<BattleCommunicationPublicEmoticonResponse> PublicEmoticon(
        Battle.Type battleType, long battleId, long battleCharacterId, int publicEmoticonType, CancellationToken? cancellationToken = null) =>
        Post<BattleCommunicationPublicEmoticonResponse>(
            Api.PublicEmoticon, "api/battle/communication/public_emoticon",
            new PublicEmoticonRequest(battleType, battleId, battleCharacterId, publicEmoticonType),
            cancellationToken, isRefusalQuiet: true, isLossQuiet: true);

    public Operation<BattleCommunicationPrivateEmoticonResponse> PrivateEmoticon(
        Battle.Type battleType, long battleId, long battleCharacterId, int privateEmoticonType, CancellationToken? cancellationToken = null) =>
        Post<BattleCommunicationPrivateEmoticonResponse>(
            Api.PrivateEmoticon, "api/battle/communication/private_emoticon",
            new PrivateEmoticonRequest(battleType, battleId, battleCharacterId, privateEmoticonType),
            cancellationToken, isRefusalQuiet: true, isLossQuiet: true);

    /// <summary>The pin on a character or a cell; without either it is withdrawn.</summary>
    public Operation<BattleCommunicationTalkResponse> Talk(
        Battle.Type battleType, long battleId, long battleCharacterId, long? targetBattleCharacterId, int? targetSquareX, int? targetSquareY,
        CancellationToken? cancellationToken = null) =>
        Post<BattleCommunicationTalkResponse>(
            Api.Talk, "api/battle/communication/talk",
            new TalkRequest(battleType, battleId, battleCharacterId, targetBattleCharacterId, targetSquareX, targetSquareY),
            cancellationToken, isRefusalQuiet: true, isLossQuiet: true);

    public sealed record PublicEmoticonRequest(
        Battle.Type battleType, long battleId, long battleCharacterId, int publicEmoticonType) : SessionRequest;

    public sealed record PrivateEmoticonRequest(
        Battle.Type battleType, long battleId, long battleCharacterId, int privateEmoticonType) : SessionRequest;

    public sealed record TalkRequest(
        Battle.Type battleType, long battleId, long battleCharacterId, long? targetBattleCharacterId, int? targetSquareX,
        int? targetSquareY) : SessionRequest;
}
