using System;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class SnsConfirmToken() : PostCall("user_transfer/sns_confirm_token")
{
    public override object Answer(Request request) => new SnsConfirmTokenResponse { tokenStatus = Status(request) };

    public static UserTransfer.SnsTokenStatus Status(Request request)
    {
        var (accounts, type, token) = (request.World.Accounts, Type(request), request.Input.Text("sns_token"));
        if (accounts.ByLink(type, token) is { } owner)
            return owner.Id == request.AccountId ? UserTransfer.SnsTokenStatus.Registered : UserTransfer.SnsTokenStatus.AlreadyUsedToken;
        return accounts.LinkOf(request.AccountId) == null ? UserTransfer.SnsTokenStatus.Registrable : UserTransfer.SnsTokenStatus.AnotherTokenRegistered;
    }

    public static UserTransfer.SnsType Type(Request request)
    {
        var type = (UserTransfer.SnsType)request.Input.Int("sns_type");
        return Enum.IsDefined(type) && request.Input.Text("sns_token") != "" ? type : throw Refusal.Malformed();
    }
}
