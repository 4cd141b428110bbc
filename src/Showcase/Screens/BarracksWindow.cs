/*
 * Shows the barracks upgrade window with a squad of soldier figures and sample prices. Fill writes
 * the texts and prices once and ends with the first squad. The steps then call Show with another
 * figure, squad size, number of stars and set of visible options, and Show replaces what the
 * previous call built.
 */
using Content.Units;
using Game.Tables;
using Game.UiViews;
using Game.Units;

namespace Showcase.Screens;

/// <summary>Squads of several sizes. An upgrade is possible, or the maximum rank or level is reached.</summary>
public sealed class BarracksWindow : ScreenExhibit<UiBarracksUpgradeView>
{
    /// <summary>
    /// Remembers the figures of the current squad, because the next Show has to destroy exactly
    /// these.
    /// </summary>
    private readonly List<SceneObject> _soldiers = [];

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new("Something is missing", () =>
            Show(Figures.Archer, 4, 3, View.ButtonUpgradeHuge.Object, View.ButtonMissing.Object,
                View.ButtonUpgradeTicketCoins.Object)),
        new("Seven men", () => Show(Figures.Militia, 7, 5, View.MaxRankRoot)),
        new("One man", () => Show(Figures.Guard, 1, 1, View.MaxLvlRoot)),
    ];

    protected override void Fill(UiBarracksUpgradeView view)
    {
        view.TextCaption.Value = Samples.Text("character_caption_SoldierMilitia3");
        view.TextSquadPower.Value = "1,840";
        view.TextNextPower.Value = "2,100";
        view.UiConditionBarracksView.TextCaption.Value = $"{Samples.Text("general_need")} {Samples.Text("general_lvl")}";
        view.UiConditionBarracksView.TextLevelNumber.Value = "9";
        // These three buttons get their prices up front, since Show only switches visibility and
        // adds no prices.
        foreach (var button in new[] { view.ButtonUpgrade, view.ButtonUpgradeHuge, view.ButtonUpgradeHugeNormal })
        {
            button.CollectionPrice.AddItem().Set(GameData.GetIcon(GameData.REGULAR_COINS), "250");
            button.CollectionPrice.AddItem().Set(GameData.GetIcon("Stone"), "30");
        }

        foreach (var coins in view.CurrencyViewCoins)
            coins.Set(GameData.GetIcon(GameData.REGULAR_COINS), "+285");
        Samples.ShowMissing(view.ButtonMissing, 22, "Stone");
        Show(Figures.Militia, 5, 3, view.ButtonUpgrade.Object, view.ButtonUpgradeFree.Object);
    }

    /// <param name="visibleOptions">What is shown below the squad.</param>
    private void Show(Figure figure, int count, int stars, params ReadOnlySpan<SceneObject> visibleOptions)
    {
        _soldiers.ForEach(static soldier => soldier.Destroy());
        _soldiers.Clear();
        for (var i = 0; i < count; i++)
        {
            var soldier = figure.Build();
            soldier.Transform.LocalPosition = View.OnGround(PrototypeSquadFormation.GetPosition(i, count));
            soldier.SetLayerInChildren(RenderLayers.Portrait);
            _soldiers.Add(View.SpawnPointSquad.Object.Add(soldier));
        }

        View.CollectionStars.Clear();
        for (var i = 0; i < stars; i++)
            View.CollectionStars.AddItem();
        // An extra star marked as the next one follows unless the maximum rank is shown: the first
        // squad with 3 stars gets 4 items, the seven men with 5 stars get just 5.
        if (!visibleOptions.Contains(View.MaxRankRoot))
            View.CollectionStars.AddItem().SetNext();
        // Walks through the children of MaxRankRoot's parent, so an option must be a direct child
        // of that same parent to be switched here. Those not passed in are hidden.
        foreach (var option in View.MaxRankRoot.Parent!.Children)
            option.Active = visibleOptions.Contains(option);
    }
}
