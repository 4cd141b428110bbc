using Game.Entities;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Units;

namespace Game.Workshops;

/// <summary>Base class of workers who carry goods. A sign over their head shows why they are idle.</summary>
public abstract class CcCarrierBase : ObjectComponent, IBotRole
{
    /// <summary>Ids of the goods that the worker may carry. If empty, all are allowed.</summary>
    public IReadOnlyList<string> AllowedResources { get; set; } = [];

    /// <summary>Shown when the goods that the worker should fetch are missing.</summary>
    public required UiStockErrorView UiStockErrorView { get; init; }

    /// <summary>Shown when there is no space for the goods that the worker carries.</summary>
    public required UiStorageErrorView UiStorageErrorView { get; init; }

    public void Construct(ILocalizationSetter localizationSetter) => localizationSetter.InitLocalizable(UiStorageErrorView);

    public override void Init()
    {
        Entity.AddBotCanvasParent([UiStockErrorView, UiStorageErrorView]);
        ShowWhyIdle(isFull: false, missing: null);
    }

    public bool MayCarry(string currencyId) => AllowedResources.Count == 0 || AllowedResources.Contains(currencyId);

    /// <param name="missing">The missing goods. They are only shown if <paramref name="isFull"/> is false.</param>
    public void ShowWhyIdle(bool isFull, CurrencyData? missing)
    {
        if (UiStorageErrorView.Object.Active != isFull)
            UiStorageErrorView.Show(isFull);

        if (missing is not null)
            UiStockErrorView.Icon.Picture = missing.Icon;

        var isMissing = missing is not null && !isFull;
        if (UiStockErrorView.Object.Active != isMissing)
            UiStockErrorView.Show(isMissing);
    }
}
