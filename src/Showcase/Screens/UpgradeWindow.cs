/*
 * Builds a mock upgrade window over a built scene, from a fixed table and without game data or a
 * presenter. Make turns each table entry into a card through Row, collects the cards in one column
 * and puts that column in a scroll view. The steps scroll to the last and first card, so they work
 * on the column and view that Make leaves in the fields.
 */
using System.Numerics;
using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Showcase.Levels;
using Showcase.Widgets;

namespace Showcase.Screens;

/// <summary>
/// A window with all that a window can need: tabs, a long list, prices, research under way and locked rows.
/// </summary>
public sealed class UpgradeWindow : UiExhibit
{
    private static readonly Vector3 Askew = new(0, 0, 40);

    private static readonly Upgrade[] Upgrades =
    [
        new(Portraits.Of(Tools.Axe, Askew), "Sharper axe", "Trees fall faster", 4, "+12", "250"),
        new(Portraits.Of(Tools.Pickaxe, Askew), "Harder pickaxe", "Rocks break faster", 3, "+8", "180"),
        new(Portraits.Of(Tools.Sword, Askew), "Longer sword", "More harm to raiders", 6, "+15", "1.2K"),
        new(Portraits.Of(Tools.Basket, new Vector3(90, 0, 0)), "Bigger basket", "The hero carries more at once", 2,
            "+5", "90"),
        new(Portraits.Of(Tools.Rod, Askew), "Stronger rod", "Fish come out of the water sooner", 1, "+1", "75"),
        new(Portraits.Of(Tools.Scissors, Askew), "Finer scissors", "More wool from every sheep", 1, "+2", "60"),
        new(Portraits.Of(Tools.Buckler, new Vector3(0, -90, 0)), "Wider shield", "The hero bears more", 5, "+40", "900"),
    ];

    /// <summary>
    /// Kept in a field so that the steps can find the first and last card after Make has filled it.
    /// </summary>
    private readonly Column _list = new() { Spacing = 14, Stretches = true, Padding = new Margins(2, 4) };
    /// <summary>
    /// Null until Make runs. The steps read it only when they are carried out, so they can be
    /// listed earlier but not run earlier.
    /// </summary>
    private ScrollView? _view;

    public override string Group => "Screens";

    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("To the end", () =>
            _view!.ScrollTo((RectTransform)_list.Object.Children[^1].Transform, 0.4f));
        yield return new ExhibitStep("To the top", () =>
            _view!.ScrollTo((RectTransform)_list.Object.Children[0].Transform, 0.4f));
    }

    protected override void Prepare(Scene scene) => new HolmView().Build(scene);

    protected override SceneComponent Make()
    {
        // The index goes along because Row chooses the state of a card by its place, not by its
        // data.
        for (var i = 0; i < Upgrades.Length; i++)
            _list.With(Row(Upgrades[i], i));
        var tabs = new ToggleGroup();
        var skills = Tabs.Tab(tabs, "Hero", Signs.Sword);
        // Picks the Hero tab at the start. The Castle tab joins the same group below.
        skills.IsOn = true;
        _view = new ScrollView().With(_list);
        return new FadeGroup().Stretched().With(
            Buttons.Background(),
            Panels.Window(1180, 900, Labels.Bright("Upgrades", 50), Buttons.Close(),
                new Row { Spacing = 12 }.Fitting().At(Side.Top, 0, -4).With(skills, Tabs.Tab(tabs, "Castle", Signs.Home)),
                new Box().Stretched(new Margins(0, 0, 96, 0)).With(Fields.List(_view))));
    }

    /// <summary>
    /// Lays out one card: picture with level badge, name and effect, gain, and at the right an
    /// element that depends on the place in the table.
    /// </summary>
    private static Image Row(Upgrade upgrade, int place)
    {
        var row = new Row { Spacing = 22, Padding = new Margins(18, 14), Alignment = Side.Left }.Stretched();
        row.With(
            Panels.Slot(116, Labels.Icon(upgrade.Picture, 104).At(Side.Center),
                Badges.Word(Tone.Neutral, Labels.Number($"{upgrade.Level}", 24)).At(Side.BottomLeft, -8, -8)),
            new Column { Spacing = 4, Alignment = Side.Left }.Growing().With(
                Labels.Plain(upgrade.Name, 34), Labels.Paragraph(upgrade.Effect, 25)),
            Labels.Plain(upgrade.Gain, 38, Tone.Buy.Dark));
        var price = Labels.Number(upgrade.Price, 36);
        // With seven entries, place 1 (pickaxe) shows research under way and place 6 (shield) a
        // lock. The other five get a price button, so moving entries in the table changes which of
        // them shows which state.
        if (place == 1)
            row.With(Waiting());
        else if (place == Upgrades.Length - 1)
            row.With(Buttons.Of(Tone.Locked, Labels.Sign(Signs.Lock, 40), Labels.Bright("Level 9", 30)));
        else
            row.With(Buttons.Price(Tone.Buy, Portraits.Of(Goods.Coin), price));
        var card = Panels.Card(row).High(146);
        // Place 2 (sword) took the price branch above, so a button is there to be found. The
        // search must come after that button was added to the row.
        if (place == 2)
            row.Object.GetInChildren<Button>()!.Interactable = false;
        return card;
    }

    /// <summary>Research that goes on, and the way to shorten it.</summary>
    private static Row Waiting() => new Row { Spacing = 14, Alignment = Side.Center }.With(
        Bars.Progress(Tone.Neutral, 190, 46, Labels.Number("2:45", 28).Stretched()).Filled(0.7f),
        Buttons.WithSign(Tone.Reward, Signs.Play, 88));

    /// <summary>
    /// Gain and Price are finished texts such as "1.2K" and are shown as they stand. Level is a
    /// number and is formatted by Row.
    /// </summary>
    private sealed record Upgrade(Picture Picture, string Name, string Effect, int Level, string Gain, string Price);
}
