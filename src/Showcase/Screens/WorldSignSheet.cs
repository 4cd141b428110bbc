/*
 * Places one sample of many world signs in the home scene and fills each with fixed values, so
 * that they can be compared in one picture. Prepare does all the work: it builds the scene, then
 * calls Show, ShowHiring or Put for each sign with a position on the ground. Show builds a sign
 * from its template, mounts it on a board, and hands it to a callback that fills it. Currency data
 * and icons come from the game data that Prepare loads first.
 */
using Content.Levels;
using Content.Places;
using Content.Screens;
using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Workshops;
using Showcase.Levels;
using Showcase.Widgets;

namespace Showcase.Screens;

/// <summary>All signs over buildings, plots and characters at once.</summary>
public sealed class WorldSignSheet : UiExhibit
{
    /// <summary>
    /// Null until Prepare sets it. Icon and the Fill for prices depend on it, so it has to be set
    /// before any sign is filled.
    /// </summary>
    private GameData _gameData = null!;

    public override string Group => "Screens";

    public override float PictureAfter => 1;

    /// <summary>
    /// Empty, since the signs stand in the scene and not in the exhibit's own content.
    /// </summary>
    protected override SceneComponent CreateContent() => new Box();

    protected override void Prepare(Scene scene)
    {
        _gameData = Samples.GameData;
        new HomeView().Build(scene);
        var zone = ZoneKinds.Pay();
        Put(scene, zone, new Vector2(2.6f, -18.4f));
        // The cast demands that the canvas of a pay zone is a CanvasBuild; anything else would
        // throw here.
        var price = (CanvasBuild)zone.CanvasTriggerZone!;
        // Two prices in different states: 40 wood with progress at 0.35 and 250 coins at 0.8.
        Fill(price.CollectionCurrencyView!.AddItem(), "Wood", 40, 0.35f);
        Fill(price.CollectionCurrencyView.AddItem(), GameData.REGULAR_COINS, 250, 0.8f);

        var levelSign = WorldSigns.RequiredLevel();
        levelSign.TextLevel.Value = "4";
        levelSign.TextCaption.Value = "Needs level 4";
        Put(scene, levelSign, new Vector2(7.6f, -17.6f));

        Show(scene, WorldSigns.Timer, new Vector2(-6.6f, -8.2f), timer =>
        {
            // The claim button is hidden because this timer is shown still running.
            timer.ButtonClaim.Object.Active = false;
            timer.UpdateProgress(210, 300);
        });
        Show(scene, WorldSigns.GrowingGoods, new Vector2(-3.8f, -9), pile =>
        {
            pile.IconCurrency.Picture = Icon("Apple");
            pile.ImageProgress.Fill = 0.6f;
            pile.IsFullRoot.Active = false;
        });
        Show(scene, WorldSigns.Order, new Vector2(2.8f, -9), wish => wish.CurrencyView.Set(_gameData.GetCurrencyData("Pear"), 3));
        Show(scene, WorldSigns.MissingGoods, new Vector2(0, -10.5f), missing => missing.Icon.Picture = Icon("Fish"));
        Show(scene, WorldSigns.FullPile, new Vector2(-1.8f, -12.2f), ShowFull);
        Show(scene, WorldSigns.Purchase, new Vector2(0.6f, -16.6f), customer =>
        {
            customer.ShowOrder(new CurrencyAmount(_gameData.GetCurrencyData("Apple"), 3));
            customer.ShowWaiting(true);
        });
        Show(scene, WorldSigns.StorageFull, new Vector2(-1.6f, -14.5f), ShowFull);
        ShowHiring(scene, new Vector2(-3.6f, -20.5f), isHired: false);
        ShowHiring(scene, new Vector2(2.8f, -13.4f), isHired: true);
        Show(scene, WorldSigns.TradeProgress, new Vector2(4.7f, -10), trade => trade.ImageProgress.Fill = 0.4f);
        // The compiler picks the Fill that takes a UiCurrencyConverterView, from the type of the
        // template.
        Show(scene, WorldSigns.Workshop, new Vector2(9.4f, -15.8f), Fill);
        Show(scene, WorldSigns.Prices, new Vector2(-9.2f, -19), prices =>
        {
            prices.RootIsEmpty.Active = false;
            // Each line reads as one unit of goods for so many coins, for example 1 apple for 3.
            foreach (var (goods, coins) in new[] { ("Wood", 2), ("Apple", 3), ("Stone", 5) })
            {
                var line = prices.CollectionUiCurrencySellItem.AddItem();
                line.UiCurrencyViewFrom.Set(Icon(goods), "1");
                line.UiCurrencyViewTo.Set(_gameData.GetCurrencyData(GameData.REGULAR_COINS), coins);
            }
        });
        Show(scene, WorldSigns.Craft, new Vector2(8, -13), craft =>
        {
            craft.ButtonCraft.Object.Active = false;
            craft.IconCurrency.Picture = Icon("Bread");
            craft.UiTimeUpdate.UpdateTimer(75, 120);
        });
    }

    /// <summary>
    /// Writes to the first text found among the sign's children, so the sign must contain at least
    /// one.
    /// </summary>
    private static void ShowFull(UiView sign) =>
        sign.Object.GetInChildren<Text>()!.Value = Samples.Text("indicator_pile_full");

    /// <summary>
    /// Shows a hiring sign in one of two states: the offer with its errand, or the timer of a
    /// helper already hired. Called once for each.
    /// </summary>
    private void ShowHiring(Scene scene, Vector2 position, bool isHired)
    {
        var offer = HiringSigns.Offer();
        // The coin picture has to exist here, unlike the other icons, which may be null.
        var errand = HiringSigns.Errand(Icon(GameData.REGULAR_COINS)!);
        var board = WorldSigns.Board(3.4f);
        board.With(offer, errand);

        // Exactly one of the two roots is active, and the errand goes with the offer.
        offer.RootOffer.Active = !isHired;
        offer.RootTimer.Active = isHired;
        errand.Object.Active = !isHired;
        offer.RootLoaderAd.Active = false;
        offer.RootIconCurrencyVideo.Active = false;

        var goods = Icon("Apple");
        // Pictures and bars of both states are filled regardless of which is visible, so the
        // switches above are all that differs.
        errand.IconResourceSource.Picture = goods;
        offer.IconResourcesTimer.Picture = goods;
        offer.IconResources.Picture = goods;
        offer.IconProgressBar.Fill = 0.4f;
        offer.IconProgressBarTimer.Fill = 0.3f;
        offer.TextTimer.Value = "02:06";
        Put(scene, board, position);
    }

    private static void Show<T>(Scene scene, Template<T> template, Vector2 position, Action<T> fill) where T : UiView
    {
        var view = template.Build();
        var board = WorldSigns.Board(3.4f);
        board.With(view);
        Put(scene, board, position);
        // Filling comes last, when the view already hangs on its board and stands in the scene.
        fill(view);
    }

    /// <summary>
    /// The sign becomes the child of a new object that carries the position, so its own transform
    /// stays as it was built. OnGround turns the flat position into a place on the home landscape.
    /// </summary>
    private static void Put(Scene scene, SceneComponent sign, Vector2 position) => scene.Add(new SceneObject
    {
        Transform = { LocalPosition = HomeIsland.Landscape.OnGround(position) },
        Children = { sign.Object },
    });

    /// <summary>
    /// Shows a workshop at rest, halfway through its progress, with wood as input and planks as
    /// output. Tickets, mega speed and the full mark are switched off at the end so that only the
    /// plain state is seen.
    /// </summary>
    private void Fill(UiCurrencyConverterView workshop)
    {
        var input = workshop.ConverterOnView.CollectionCurrencyView.AddItem();
        input.Icon.Picture = Icon("Wood");
        input.TextCaptionRecipe.Value = "2";
        input.TextCaptionCount.Value = "14";

        workshop.UiCurrencyViewBaseOut.Icon.Picture = Icon("Plank");
        workshop.UiCurrencyViewBaseOut.TextCaptionCount.Value = "5";
        workshop.ShowWork(isWorking: false);
        workshop.ConverterOnView.SetProgress(0.5f, hasMegaSpeed: false);
        workshop.ButtonTickets.Object.Active = false;
        workshop.StateMegaSpeed.Active = false;
        workshop.RootIsFull.Active = false;
    }

    /// <summary>
    /// The paid part is a fraction from 0 to 1, not an amount: 0.35 of 40 wood is 14.
    /// </summary>
    private void Fill(UiCurrencyView price, string currency, long amount, float paid)
    {
        price.Set(_gameData.GetCurrencyData(currency), amount);
        price.SetProgress(paid);
    }

    /// <summary>
    /// Gives null for a currency that the game data doesn't know, which leaves the sign without a
    /// picture.
    /// </summary>
    private Engine.Drawing.Picture? Icon(string currency) => _gameData.GetCurrencyData(currency)?.Icon;
}
