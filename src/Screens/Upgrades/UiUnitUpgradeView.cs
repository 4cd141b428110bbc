/*
 * Holds the controls of the soldier upgrade window: two close buttons and a collection with a row
 * for each barracks shown. The rows carry no logic. UiUnitUpgradeViewPresenter fills them and
 * reads the barracks back from a row when it refreshes or is clicked.
 */
using Game.Battle;
using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Window with the next upgrade for the soldiers of each barracks.</summary>
public sealed class UiUnitUpgradeView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public UiCollection<UiUnitUpgradeItemView> CollectionUnitUpgrade { get; set; } = null!;
}

public sealed class UiUnitUpgradeItemView : UiView
{
    /// <summary>
    /// Null until the presenter assigns it right after adding the row. That has to happen before
    /// the row's values are set or its button is clicked.
    /// </summary>
    public OcProductionCharacter? Barracks { get; set; }

    public Image Icon { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    public Text TextLevelNumber { get; set; } = null!;

    public Text TextStatCaption { get; set; } = null!;

    public Text TextStatOld { get; set; } = null!;

    public Text TextStatNew { get; set; } = null!;

    public Text TextStatCaptionSecond { get; set; } = null!;

    public Text TextStatOldSecond { get; set; } = null!;

    public Text TextStatNewSecond { get; set; } = null!;

    /// <summary>Contains both stats and the arrows between their values.</summary>
    public SceneObject StatsRoot { get; set; } = null!;

    public SceneObject MaxLevel { get; set; } = null!;

    public Button ButtonUpgrade { get; set; } = null!;

    public UiCurrencyView CurrencyView { get; set; } = null!;
}
