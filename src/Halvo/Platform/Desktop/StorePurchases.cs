using System;
using System.Collections.Generic;
using System.IO;
using Engine;

namespace Halvo;

/// <summary>The file of what has been paid and not consumed.</summary>
sealed class StorePurchases
{
    const string FileName = "store-purchases.json";

    public List<StorePurchase> All { get; } = Load();

    static string Place => Path.Combine(Files.Persistent, FileName);

    /// <summary>False if it cannot be kept; then nothing has been paid.</summary>
    public bool Add(StorePurchase purchase)
    {
        All.Add(purchase);
        if (Save()) return true;
        All.Remove(purchase);
        return false;
    }

    public bool Remove(string receipt, string signature) =>
        All.RemoveAll(purchase => purchase.receipt == receipt && purchase.signature == signature) > 0 && Save();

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

    bool Save()
    {
        try
        {
            Files.WriteAtomic(Place, Json.WriteFields(All), ownerOnly: true);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FileName}: {error.Message}");
            return false;
        }
    }
}
