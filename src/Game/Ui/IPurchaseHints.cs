namespace Game.Ui;

/// <summary>Shows what was bought as soon as the player has it.</summary>
public interface IPurchaseHints
{
    void ShowPurchaseShopItem(long amount, Picture? icon, Action? complete);
}
