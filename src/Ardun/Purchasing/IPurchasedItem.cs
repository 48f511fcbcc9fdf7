namespace Ardun.Purchasing;

/// <summary>The proof of a paid purchase, in the form of its store.</summary>
public interface IPurchasedItem;
