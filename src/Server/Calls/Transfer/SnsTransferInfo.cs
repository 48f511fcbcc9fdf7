using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class SnsTransferInfo() : PostCall("user_transfer/sns_transfer_info")
{
    public override object Answer(Request request)
    {
        var link = request.World.Accounts.LinkOf(request.AccountId);
        return new SnsTransferInfoResponse
        {
            transferInfoList = Enum.GetValues<UserTransfer.SnsType>().Select(type => new SnsTransferInfoData { snsType = type, isRegistered = link == type }).ToList(),
        };
    }
}
