using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>One of each part makes one collection item.</summary>
sealed class CollectionAssemble() : PostCall("user/collection/assemble", refresh: true)
{
    public override object? Answer(Request request)
    {
        var (master, count) = (request.Master, request.Input.Int("assemble_count"));
        var collection = master.Collections.Asked(request.Input.Int("collection_id"));
        if (count < 1) throw Refusal.Malformed();
        Refusal.When(!Term.IsOpen(collection, request.Now), "このコレクションの期間は終了しました。");
        var parts = master.Parts.All.Where(part => part.collectionId == collection.id).ToList();
        Refusal.When(parts.Count == 0 || parts.Exists(part => request.Player.Items.GetValueOrDefault(part.itemId) < count), "パーツが足りません。");
        foreach (var part in parts) request.Bank.PayItem(part.itemId, count);
        request.Bank.Give(new Prize(Product.Type.Item, collection.itemId, count), "コレクションの組み立て");
        return null;
    }
}
