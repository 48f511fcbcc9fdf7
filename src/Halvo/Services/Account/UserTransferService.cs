using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>Links the account to a social account, and takes one over on a new device.</summary>
public sealed class UserTransferService : HalvoServiceBase<UserTransferService.Api>
{
    public enum Api { SnsTransferInfo, SnsConfirmToken, SnsSaveToken, SnsConfirmTransfer, SnsTransfer, CodeConfirmTransfer, CodeTransfer }

    public Operation<SnsTransferInfoResponse> SnsTransferInfo(CancellationToken? cancellationToken = null) =>
        Post<SnsTransferInfoResponse>(Api.SnsTransferInfo, "api/user_transfer/sns_transfer_info", new SnsTransferInfoRequest(), cancellationToken);

    public Operation<SnsConfirmTokenResponse> SnsConfirmToken(
        UserTransfer.SnsType snsType, string snsToken, CancellationToken? cancellationToken = null) =>
        Post<SnsConfirmTokenResponse>(
            Api.SnsConfirmToken, "api/user_transfer/sns_confirm_token", new SnsConfirmTokenRequest(snsType, snsToken), cancellationToken);

    public Operation<SnsSaveTokenResponse> SnsSaveToken(UserTransfer.SnsType snsType, string snsToken, CancellationToken? cancellationToken = null) =>
        Post<SnsSaveTokenResponse>(
            Api.SnsSaveToken, "api/user_transfer/sns_save_token", new SnsSaveTokenRequest(snsType, snsToken), cancellationToken);

    public Operation<SnsConfirmTransferResponse> SnsConfirmTransfer(
        UserTransfer.SnsType snsType, string snsToken, CancellationToken? cancellationToken = null) =>
        Post<SnsConfirmTransferResponse>(
            Api.SnsConfirmTransfer, "api/user_transfer/sns_confirm_transfer", new SnsConfirmTransferRequest(snsType, snsToken), cancellationToken);

    public Operation<SnsTransferResponse> SnsTransfer(UserTransfer.SnsType snsType, string snsToken, CancellationToken? cancellationToken = null) =>
        Post<SnsTransferResponse>(Api.SnsTransfer, "api/user_transfer/sns_transfer", new SnsTransferRequest(snsType, snsToken), cancellationToken);

    public Operation<CodeConfirmTransferResponse> CodeConfirmTransfer(
        string userCode, string transferCode, CancellationToken? cancellationToken = null) =>
        Post<CodeConfirmTransferResponse>(
            Api.CodeConfirmTransfer, "api/user_transfer/code_confirm_transfer",
            new CodeConfirmTransferRequest(userCode, transferCode),
            cancellationToken);

    public Operation<CodeTransferResponse> CodeTransfer(string userCode, string transferCode, CancellationToken? cancellationToken = null) =>
        Post<CodeTransferResponse>(
            Api.CodeTransfer, "api/user_transfer/code_transfer", new CodeTransferRequest(userCode, transferCode), cancellationToken);

    /// <summary>Taking over comes before any login: the device's own id says who asks.</summary>
    public abstract record TakeOverRequest : ChallengeRequest
    {
        [JsonKey] public string uuid => SessionText("uuid");
    }

    public sealed record SnsTransferInfoRequest : SessionRequest;

    public sealed record SnsConfirmTokenRequest(UserTransfer.SnsType snsType, string snsToken) : SessionRequest;

    public sealed record SnsSaveTokenRequest(UserTransfer.SnsType snsType, string snsToken) : SessionRequest;

    public sealed record SnsConfirmTransferRequest(UserTransfer.SnsType snsType, string snsToken) : TakeOverRequest;

    public sealed record SnsTransferRequest(UserTransfer.SnsType snsType, string snsToken) : TakeOverRequest;

    public sealed record CodeConfirmTransferRequest(string userCode, string transferCode) : TakeOverRequest;

    public sealed record CodeTransferRequest(string userCode, string transferCode) : TakeOverRequest;
}
