using Game.Goods;
using Game.Ui;

namespace Game.Guide;

/// <summary>Offers the goods that a price still lacks.</summary>
public sealed class UiCanvasResourcesButtonRwItem : UiViewCanvasGroup
{
    public Button Button { get; set; } = null!;

    public UiCurrencyView UiCurrencyView { get; set; } = null!;

    /// <summary>What is missing.</summary>
    public IReadOnlyList<CurrencyAmount> CurrencyAmounts { get; private set; } = [];

    /// <summary>What is offered.</summary>
    public IReadOnlyList<CurrencyAmount> CurrencyAmountsReward { get; private set; } = [];

    /// <summary>The one that is shown.</summary>
    public CurrencyAmount? CurrencyAmount { get; private set; }

    public bool IsActive { get; private set; }

    public void SetActive(bool value, bool useAnimation)
    {
        // One that is still fading away doesn't count as shown.
        var isShown = IsActive && Object.IsActiveInHierarchy;
        IsActive = value;
        if (value && !isShown)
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
