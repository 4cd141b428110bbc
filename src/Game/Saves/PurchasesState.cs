namespace Game.Saves;

/// <summary>The products that the player has bought in the store.</summary>
public interface IPurchasesState : IState
{
    /// <summary>Contains a product once for each payment.</summary>
    IReadOnlyList<string> PurchasedProductIds { get; }

    void Add(string productId);

    /// <summary>Removes all payments for this product.</summary>
    void Remove(string productId);
}

/// <inheritdoc cref="IPurchasesState"/>
public sealed class PurchasesState(IPurchaseStateVoHolder holder) : AState<IPurchaseStateVoHolder>(holder), IPurchasesState
{
    public IReadOnlyList<string> PurchasedProductIds => Holder.PurchasedProductIds;

    public void Add(string productId)
    {
        Holder.PurchasedProductIds.Add(productId);
        SetDirty();
    }

    public void Remove(string productId)
    {
        if (Holder.PurchasedProductIds.RemoveAll(id => id == productId) > 0)
            SetDirty();
    }
}
