namespace Halvo.Server;

/// <summary>The game is never sold through this store.</summary>
sealed class OtherPurchase() : PostCall("market/purchase_appstore")
{
    public override object Answer(Request request) => throw Refusal.Rule("このストアでの購入には対応していません。");
}
