using Engine.Ui;
using R3;

namespace Game.Goods;

/// <summary>What the player owns, at the top of the home holm.</summary>
public interface IUiPlayerResourcesViewPresenter
{
    void ShowPanel();

    void HidePanel();

    /// <summary>By the id of the currency; null while it has no place.</summary>
    IReadOnlyDictionary<string, UiResourceItemView?> GetResourceItems();

    /// <summary>Where gains fly to.</summary>
    RectTransform CollectPointRect { get; }
}
