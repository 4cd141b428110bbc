using Content.Models;
using Content.Theme;
using Content.Units;
using Game.Goods;
using Game.Guide;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Elements that many screens share.</summary>
internal static class Elements
{
    /// <summary>The player's amount of a currency.</summary>
    public static UiResourceItemView Money()
    {
        var view = new UiResourceItemView();
        return view.High(HudStyle.RowHeight).Fitting(Axes.Horizontal).And(Panels.Row(7, new Margins(12, 12, 0, 0))).With(
            view.ImageIcon = Icon(42), view.TextAmount = HudStyle.Words(""));
    }

    /// <summary>A plate for several currencies, next to the settings button.</summary>
    public static Row BalanceRow() => new Row { Alignment = Side.Right }.Fitting()
        .At(Side.TopRight, -HudStyle.Edge - HudStyle.RowHeight - HudStyle.Gap, -HudStyle.Edge)
        .And(new Image(HudStyle.Box) { CatchesPointer = false });

    /// <summary>
    /// The edges of the screen, for elements of the HUD. They fade out while the camera shows something to the player.
    /// </summary>
    public static SafeArea Edges()
    {
        var fade = new FadeGroup();
        return new SafeArea().And(fade, new HidesDuringShow(fade));
    }

    /// <summary>The currencies that the player can spend in a window, at the same position as in the HUD.</summary>
    /// <param name="currencies">Ids of the currencies, if they aren't the usual ones.</param>
    public static UiCurrenciesShowView Balance(params string[] currencies)
    {
        var view = new UiCurrenciesShowView
        {
            CurrenciesShown = currencies.Length > 0 ? currencies : [GameData.REGULAR_COINS, UiShopView.GemCurrency, "Tickets"],
        };
        view.CollectionResourceItem = new() { CollectionTemplate = new("Money", () => Money().Object) };
        return view.Stretched().With(new SafeArea().With(BalanceRow().And(view.CollectionResourceItem)));
    }

    /// <summary>A progress bar with the remaining time, and a button that speeds it up.</summary>
    public static UiTimerSpeedUpItem SpeedUpTimer()
    {
        var view = new UiTimerSpeedUpItem();
        return view.Stretched().With(Bar(view).Along(Side.Top, 54), SpeedUpButton(view).Along(Side.Bottom, Prices.Height));
    }

    /// <summary>A progress bar with the remaining time.</summary>
    public static Image Bar(UiTimerSpeedUpItem view) => new Image(Panels.ShadeBox) { CatchesPointer = false }.With(
        view.ImageSlider = new Image(Tone.Neutral.Bar) { CatchesPointer = false }.Stretched(5),
        view.TextTimer = Labels.Number("", 34).Stretched());

    private static Button SpeedUpButton(UiTimerSpeedUpItem view) =>
        view.ButtonSpeedup = Prices.SpeedUpButton(Labels.Bright("", 32).Localized(view, "ui_popupSpeedUp_caption"));

    /// <summary>Highlights an element that the player should click.</summary>
    public static UiTutorialBacklightIndicatorView Backlight()
    {
        var view = new UiTutorialBacklightIndicatorView();
        return view.Stretched().Hidden().With(RewardEffects.Light(420).At(Side.Center, 0, 20));
    }

    /// <summary>Highlights a card in a window, where rays wouldn't be visible on the bright background.</summary>
    public static UiTutorialBacklightIndicatorView CardLight()
    {
        var view = new UiTutorialBacklightIndicatorView { IsHandAlwaysShow = true };
        return view.Stretched().Hidden().With(
            new Image(Panels.GlowBox) { CatchesPointer = false }.Stretched(-9).And(Motions.Breathing()));
    }

    /// <summary>Highlights an element directly in front of the world.</summary>
    public static Image Halo() =>
        new Image(Panels.HaloBox) { CatchesPointer = false }.Stretched(-10).And(Motions.Breathing());

    /// <summary>An icon and an amount side by side, in white.</summary>
    public static UiCurrencyView Amount(float size = 36) => Amount(Labels.Number("", size));

    /// <summary>An icon and an amount in a dark colour, for bright backgrounds.</summary>
    public static UiCurrencyView DarkAmount(float size = 32) => Amount(Labels.Amount("", size));

    /// <summary>
    /// A price, followed by the amount that the player has. That one is small and pale, as it could be mistaken for the price.
    /// </summary>
    public static UiCurrencyView PriceAndOwned(float size)
    {
        var view = DarkAmount(size);
        return view.With(view.TextOwned = Labels.Plain("", size * 0.6f, Tone.Faint));
    }

    /// <summary>Names what is missing for a price, and shows where to get it.</summary>
    /// <param name="size">Size of the text.</param>
    public static UiMissingButton MissingButton(float size)
    {
        var view = new UiMissingButton { Text = Centred(Labels.Bright("", size), wraps: true) };
        return view.Hidden().With(view.Button = Buttons.Free().Stretched().With(
            Labels.Icon(UiIcons.Search, size * 1.4f).At(Side.Left, 14, 3),
            view.Text.Stretched(new Margins(22 + size * 1.25f, 12, 4, 10))));
    }

    private static UiCurrencyView Amount(Text amount)
    {
        var view = new UiCurrencyView { TextAmount = amount };
        return view.Fitting().And(new Row { Spacing = amount.Size * 0.25f, Alignment = Side.Center })
            .With(view.Icon = Icon(amount.Size * 1.4f), amount);
    }

    /// <summary>A button that gives something for an advertisement. It shows a clock while none is available.</summary>
    /// <param name="size">Size of the icon.</param>
    /// <param name="gain">What the button gives, next to the icon.</param>
    public static ButtonRewardSmart AdButton(float size, params ReadOnlySpan<UiPart> gain)
    {
        var view = new ButtonRewardSmart();
        return view.With(view.Button = Buttons.Of(Tone.Favour,
        [
            view.RootIconAd = Labels.Icon(UiIcons.Film, size, Tone.Reward.Light).Object,
            view.RootLoaderAd = Labels.Icon(UiIcons.Clock, size).Hidden().Object,
            view.TextCountdown = Labels.Number("", size * 0.74f),
            .. gain,
        ]).Stretched().And(Motions.Press()));
    }

    /// <summary>A button for rewards that are free if the game has no advertisements.</summary>
    public static ButtonRewardSmart RewardButton(Text words)
    {
        var view = new ButtonRewardSmart();
        var film = Labels.Icon(UiIcons.Film, words.Size * 1.1f);
        view.RootIconAd = film.Object;
        return view.With(view.Button = Buttons.Free(film, words).Stretched().And(Motions.Press()).AsDefault());
    }

    /// <summary>A button for an advertisement with a caption instead of the reward, which is shown elsewhere.</summary>
    public static ButtonRewardSmart AdButton(UiView view, float size) =>
        AdButton(size, Labels.Bright("", size * 0.72f).Localized(view, "ui_watch"));

    /// <summary>A button that gives something for a ticket.</summary>
    public static Button TicketButton(float size, params ReadOnlySpan<UiPart> gain) =>
        Buttons.Of(Tone.Favour, [Labels.Icon(ModelIcons.Of(Goods.Ticket), size * 1.3f), .. gain])
            .And(Motions.Press()).AsPayButton();

    /// <summary>A button that exchanges a ticket for an amount.</summary>
    public static Button TicketExchangeButton(float size, UiCurrencyView gain) =>
        TicketButton(size, Labels.Number("1", size * 0.9f), Labels.Icon(UiIcons.ArrowRight, size), gain);

    /// <summary>A person next to a window who waves at the player.</summary>
    /// <param name="objects">Objects next to the person's feet.</param>
    public static Image Greeter(Figure figure, params ReadOnlySpan<SceneObject> objects)
    {
        var body = figure.Build();
        body.Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, true);
        var holder = new SceneObject(figure.Name) { Children = { body } };
        foreach (var sceneObject in objects)
            holder.Children.Add(sceneObject);
        return PersonScenes.BesideWindow(holder);
    }

    public static Text Centred(Text text, bool wraps = false)
    {
        text.Alignment = Side.Center;
        text.Wraps = wraps;
        return text;
    }

    /// <summary>A text with several lines, for a plate that is as large as its content.</summary>
    public static Text Advice(float size, float maxWidth)
    {
        var text = Centred(Labels.Bright("", size), wraps: true);
        text.MaxWidth = maxWidth;
        return text;
    }

    /// <summary>An icon whose texture is set when the screen is filled.</summary>
    public static Image Icon(float size) => new Image { CatchesPointer = false }.Sized(size, size);
}
