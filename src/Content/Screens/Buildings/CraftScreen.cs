/*
 * Builds the crafting window: a scrolling grid of recipe cards beside a scene of the kitchen.
 * Recipes creates the view and a template that calls Recipe for a card, which in turn fills its
 * row of ingredients through IngredientTemplate. One BuyButtons object is passed down from Recipes
 * to the craft buttons, so the cards of a window share it. AsWideAsRecipes then keeps the window's
 * width in step with the number of cards.
 */
using Content.Theme;
using Content.Units;
using Game.Goods;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The recipes of a kitchen, next to an image of the building.</summary>
internal static class CraftScreen
{
    /// <summary>Size of a recipe's card. Three of them fit side by side.</summary>
    private static readonly Vector2 CardSize = new(304, 570);

    /// <summary>
    /// Used between cards in both directions, and again by AsWideAsRecipes, so a change here also
    /// changes the width of the window.
    /// </summary>
    private const float Gap = 16;

    private const float DishSize = 232;

    /// <summary>
    /// Can be static, unlike the recipe template, because an ingredient needs nothing from the
    /// window it belongs to.
    /// </summary>
    private static readonly Template<UiCurrencyView> IngredientTemplate = new("Need", () => Ingredient().Object);

    public static UiCraftView Recipes()
    {
        var view = new UiCraftView
        {
            FadeGroup = new FadeGroup(),
            ColorEnough = Tone.Writing,
            ColorNotEnough = Tone.Danger.Color,
        };
        // Created once per window and captured by the template below, so that the craft buttons of
        // its recipes join the same group.
        var buyButtons = new BuyButtons();
        var list = new GridLayout { CellSize = CardSize, Spacing = new(Gap, Gap), Alignment = Side.Top };
        view.CollectionItemCraft = new()
        {
            CollectionTemplate = new("Recipe", () => Recipe(buyButtons).Object),
            CollectionRoot = list.InRect().Object,
        };
        // Children that come later are drawn in front, so the background button has to stay first.
        // The grid is passed to the scroll view here, although it is already the root in which the
        // collection creates its cards.
        return view.Stretched().And(view.FadeGroup, view.CollectionItemCraft).With(
            view.ButtonCloseBack = Buttons.Background(),
            Kitchen,
            Elements.Balance(),
            view.Body = Windows.Beside(view.TextCaptionBuilding = Labels.Bright("", 50), view.ButtonClose = Buttons.Close(),
                Fields.List(new ScrollView().With(list))).And(new AsWideAsRecipes(view))
                .With(view.IconBuilding = Elements.Icon(84).At(Side.Top, Side.Center, -214, -3)).RectOf());
    }

    /// <summary>
    /// A property that builds a new scene on each read, so it should be read once per window. Level
    /// 3 is the fallback look; ShowsOwnBuilding replaces the mesh when the player's own kitchen has
    /// a level above 0.
    /// </summary>
    private static Image Kitchen => PersonScenes.BesideWindow(new SceneObject("Kitchen")
    {
        Children = { ShowsOwnBuilding.Look("BuildingKitchen", 3), Figures.Buyer.Build().Put(0.75f, 0, 2.7f, 16) },
    }, 3);

    private static ItemCraft Recipe(BuyButtons buyButtons)
    {
        var view = new ItemCraft();
        var ingredients = new Row { Spacing = 10, Alignment = Side.Center };
        view.CollectionCurrencyView = new()
        {
            CollectionTemplate = IngredientTemplate,
            CollectionRoot = ingredients.InRect().Object,
        };
        // Heights measured from the bottom of the 570 high card: the actions take 22 to 168, the
        // ingredients 176 to 302, and the dish 316 to 548. A change to one of these sizes or
        // margins has to leave the others their room. The check mark shares the box of the
        // ingredients, and the timer and the claim button share the box of the action buttons,
        // because they belong to different states of the same recipe.
        return view.And(view.CollectionCurrencyView).With(
            Panels.Card().Stretched(),
            view.RootStateDone = new Image(Panels.SpecialBox) { CatchesPointer = false }.Stretched().Object,
            view.UiCurrencyResourceOut = Dish().At(Side.Top, 0, -22),
            new Box().Along(Side.Bottom, 126, new Margins(12, 12, 0, 176)).With(
                ingredients.Stretched(),
                view.RootInputDone = Prices.CheckMark(60).At(Side.Center).Object),
            new Box().Along(Side.Bottom, 146, new Margins(16, 16, 0, 22)).With(
                ActionButtons(view, buyButtons),
                view.UiTimerSpeedUp = Elements.SpeedUpTimer(),
                view.ButtonClaim = Buttons.Free(Labels.Bright("", 40).Localized(view, "general_take"))
                    .Along(Side.Bottom, 96).And(Motions.Press())));
    }

    /// <summary>
    /// The amount is placed over the bottom right corner of the icon and sticks out by 18 to the
    /// right, so it needs some free space beside the dish.
    /// </summary>
    private static UiCurrencyView Dish()
    {
        var view = new UiCurrencyView();
        return view.Sized(DishSize, DishSize).With(
            view.Icon = Elements.Icon(DishSize).At(Side.Center),
            view.TextAmount = Labels.Amount("", 50).Sized(90, 64).At(Side.BottomRight, 18, -6));
    }

    /// <summary>
    /// The three children overlap in one strip, 96 high, so the states have to be shown in turn.
    /// ButtonUpgradeOverlay is the word on the craft button and no separate layer: hiding it leaves
    /// the button itself in place.
    /// </summary>
    private static Box ActionButtons(ItemCraft view, BuyButtons buyButtons)
    {
        var word = Labels.Bright("", 40).Localized(view, "ui_craft_start");
        view.ButtonCraft = buyButtons.Add(Buttons.Of(Tone.Buy, word)).Stretched();
        view.ButtonUpgradeOverlay = word.Object;
        return new Box().Along(Side.Bottom, 96).With(
            view.ButtonCraft,
            view.ButtonMissing = Elements.MissingButton(32).Stretched(),
            view.ButtonLocked = Labels.Icon(UiIcons.Clock, 54, Tone.Faint).At(Side.Center).Object);
    }

    /// <summary>An ingredient, with the available and the required amount. A click shows where to get more.</summary>
    private static UiCurrencyView Ingredient()
    {
        var view = new UiCurrencyView { Button = new Button() };
        return view.Sized(124, 126).With(view.Button.Stretched().And(new Image(Panels.SlotBox)).With(
            view.Icon = Elements.Icon(76).At(Side.Top, 0, -6),
            new Row { Alignment = Side.Center }.Along(Side.Bottom, 36, new Margins(0, 0, 0, 6)).With(
                view.TextAmount = Labels.Plain("", 28),
                view.TextSlash = Labels.Plain("/", 25, Tone.Faint),
                view.TextMaximum = Labels.Plain("", 25, Tone.Faint))));
    }

    /// <summary>Adjusts the width of the window to the number of recipes: a new kitchen has only one.</summary>
    private sealed class AsWideAsRecipes(UiCraftView view) : SceneComponent
    {
        /// <summary>Width that the title needs next to the close button.</summary>
        private const float MinWidth = 740;

        /// <summary>Total width of the margins around the cards.</summary>
        private const float MarginsWidth = 116;

        /// <summary>
        /// Runs every frame, so the width follows when recipes are added. The last card has no gap
        /// after it, hence the subtraction. Three recipes give 3 × 320 - 16 + 116 = 1060; two give
        /// exactly 740, and one or none would give less, so MinWidth applies.
        /// </summary>
        protected override void OnLateUpdate() =>
            this.Wide(MathF.Max(MinWidth, view.CollectionItemCraft.Count() * (CardSize.X + Gap) - Gap + MarginsWidth));
    }
}
