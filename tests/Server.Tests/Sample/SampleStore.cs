using System;
using System.Collections.Generic;
using System.Security.Cryptography;
using System.Text;
using Ardun.Util;
using Engine;

namespace Server.Tests;

static class SampleStore
{
    /// <summary>What the stand-in store signs after a purchase.</summary>
    public static (string, object?)[] Receipt(SecretSettings secrets, string order, string product)
    {
        var data = Convert.ToBase64String(Encoding.UTF8.GetBytes(Json.Write(new Dictionary<string, object> { ["orderId"] = order, ["productId"] = product, ["time"] = 0L })));
        return [("signed_data", data), ("signature", Convert.ToHexStringLower(HMACSHA256.HashData(secrets.StoreKey, Encoding.UTF8.GetBytes(data))))];
    }
}
