using System;
using System.Linq;
using System.Security.Cryptography;
using System.Text;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>
/// A receipt of the stand-in store. Every store order is credited once; the client reports again whatever the store
/// did not close, and gets the same answer without a second credit.
/// </summary>
sealed class Purchase() : PostCall("market/purchase_googleplay", refresh: true)
{
    sealed record Receipt(string OrderId, string ProductId, long Time);

    public override object Answer(Request request)
    {
        var (world, player) = (request.World, request.Player);
        var receipt = Read(request.Input.Text("signed_data"), request.Input.Text("signature"), world.Secrets.StoreKey);
        var item = request.Master.MarketItems.All.FirstOrDefault(row => row.productIdentifier == receipt.ProductId) ?? throw Refusal.Malformed();
        string? message = null;
        // Also when another account of this device got the stones: a refusal would leave the order open in the store for ever.
        if (world.Database.Get<long>("SELECT owner FROM store_order WHERE id = $1", receipt.OrderId) == 0)
        {
            world.Database.Run("INSERT INTO store_order (id, owner, item, at) VALUES ($1, $2, $3, $4)", receipt.OrderId, player.Id, item.id, Stored.Date(request.Now));
            if (new Market(request).Credit(item)) message = "ストーンの所持上限を超えた分はプレゼントボックスに送られました。";
        }
        return new MarketPurchaseResponse { afterStone = player.Purse.Stones, marketItemId = item.id, overflowMessage = message };
    }

    static Receipt Read(string data, string signature, byte[] key)
    {
        if (!Secret.Same(Convert.ToHexStringLower(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(data))), signature)) throw Refusal.Malformed();
        var json = data.StartsWith('{') ? data : Encoding.UTF8.GetString(Convert.FromBase64String(data));
        return Json.Read<Receipt>(json) is { OrderId.Length: > 0 and < 100 } receipt ? receipt : throw Refusal.Malformed();
    }
}
