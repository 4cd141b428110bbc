using Game.Goods;
using Game.Tables;
using Game.Ui;

namespace Game.Buildings;

/// <summary>A button that offers goods that the player lacks to pay a price.</summary>
public sealed class UiCanvasResourcesButtonRwItem : UiViewCanvasGroup
{
    public Button Button { get; set; } = null!;

    public UiCurrencyView UiCurrencyView { get; set; } = null!;

    /// <summary>The rest of the price.</summary>
    public IReadOnlyList<CurrencyAmount> CurrencyAmounts { get; private set; } = [];

    /// <summary>The reward for each of the missing amounts.</summary>
    public IReadOnlyList<CurrencyAmount> CurrencyAmountsReward { get; private set; } = [];

    /// <summary>The missing amount that is offered now.</summary>
    public CurrencyAmount? CurrencyAmount { get; private set; }

    public bool IsActive { get; private set; }

    public void SetActive(bool value, bool useAnimation)
    {
        // A button that is fading out doesn't count as visible.
        var wasShown = IsActive && Object.IsActiveInHierarchy;
        IsActive = value;
        if (value && !wasShown)
            ShowAnimation();
        else if (!value && useAnimation && Object.IsActiveInHierarchy)
            HideAnimation();
        else if (!value)
            Object.Active = false;
    }

    public void UpdateCurrencyAmounts(IReadOnlyList<CurrencyAmount> amounts) => CurrencyAmounts = amounts;

    public void UpdateCurrencyAmountsReward(IReadOnlyList<CurrencyAmount> amounts) => CurrencyAmountsReward = amounts;

    public void UpdateCurrencyAmount(CurrencyAmount amount) => CurrencyAmount = amount;
}
