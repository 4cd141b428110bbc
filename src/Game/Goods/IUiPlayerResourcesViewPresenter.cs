using R3;

namespace Game.Goods;

/// <summary>The panel with the player's resources in the home level.</summary>
public interface IUiPlayerResourcesViewPresenter
{
    /// <summary>Raised when the player receives a currency for the first time.</summary>
    Observable<string> OnHasSetValueNotZero { get; }

    void ShowPanel();

    void HidePanel();

    /// <summary>The entries of the panel by currency id. Null for currencies that aren't shown.</summary>
    IReadOnlyDictionary<string, UiResourceItemView?> GetResourceItems();

    /// <summary>Target of flying items whose currency isn't shown.</summary>
    RectTransform CollectPointRect { get; }
}
