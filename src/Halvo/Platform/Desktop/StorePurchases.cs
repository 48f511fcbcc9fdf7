using System;
using System.Collections.Generic;
using System.IO;
using Engine;

namespace Halvo;

/// <summary>The file of what has been paid and not consumed. It is read each time: two shops may be open.</summary>
static class StorePurchases
{
    const string FileName = "store-purchases.json";

    public static List<StorePurchase> All => Load();

    static string Place => Path.Combine(Files.Persistent, FileName);

    /// <summary>False if it cannot be kept; then nothing has been paid.</summary>
    public static bool Add(StorePurchase purchase) => Save([.. Load(), purchase]);

    public static bool Remove(string receipt, string signature)
    {
        var all = Load();
        return all.RemoveAll(purchase => purchase.receipt == receipt && purchase.signature == signature) > 0 && Save(all);
    }

    static List<StorePurchase> Load()
    {
        if (!File.Exists(Place)) return [];
        try
        {
            return Json.ReadFields<List<StorePurchase>>(File.ReadAllText(Place)) ?? [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonError)
        {
            Log.Warning($"{FileName}: {error.Message}");
            return [];
        }
    }

    static bool Save(List<StorePurchase> all)
    {
        try
        {
            Files.WriteAtomic(Place, Json.WriteFields(all), ownerOnly: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FileName}: {error.Message}");
            return false;
        }
    }
}
