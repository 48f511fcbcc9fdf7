namespace Halvo;

public enum PurchaseError
{
    Failed = 0,
    CanceledByUser = 1,

    /// <summary>An earlier purchase of the product is not finished yet.</summary>
    ItemAlreadyOwned = 2,

    /// <summary>The store wants earlier purchases to be restored first.</summary>
    RequestRestoreFromNative = 3,
}
