using R3;

namespace Game.Goods;

/// <summary>What the player owns, at the top of the home holm.</summary>
public interface IUiPlayerResourcesViewPresenter
{
    /// <summary>The player has got something of a currency for the first time.</summary>
    Observable<string> OnHasSetValueNotZero { get; }

    void ShowPanel();

    void HidePanel();

    /// <summary>By the id of the currency; null while it has no place.</summary>
    IReadOnlyDictionary<string, UiResourceItemView?> GetResourceItems();

    /// <summary>Where gains fly to.</summary>
    RectTransform CollectPointRect { get; }
}
