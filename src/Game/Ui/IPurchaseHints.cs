namespace Game.Ui;

/// <summary>Shows what the player has just bought.</summary>
public interface IPurchaseHints
{
    void ShowPurchaseShopItem(long amount, Picture? icon, Action? complete);
}
