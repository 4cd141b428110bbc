using Content.Effects;
using Content.Models;
using Content.Theme;
using Game.Goods;
using Game.Rewards;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The window for a new player level, and the buttons for rewards that it shares with other windows.</summary>
internal static class Celebrations
{
    /// <summary>Width of the buttons that multiply a reward.</summary>
    public const float ButtonWidth = 300;

    private const float ButtonHeight = 84;

    /// <summary>Width of the button that takes the reward without multiplying it.</summary>
    public const float TakeButtonWidth = 240;

    private static readonly Template<UiLevelUpUnlockedGenericUpgradeItem> UnlockedItemTemplate =
        new("News", () => UnlockedItem().Object);

    public static UiLevelUpView LevelUp()
    {
        var view = new UiLevelUpView { FadeGroup = new FadeGroup(), FeedbackShow = CameraShakes.Capture };
        view.CollectionLevelUpUnlockedGenericUpgradeItem = new() { CollectionTemplate = UnlockedItemTemplate };

        // A low strip, so that the hero stays visible above it.
        var stage = RewardLayouts.Of(RewardLayouts.Strip(
            Panels.Ribbon(Tone.Reward, Star(view), RewardLayouts.Title(40).Localized(view, "ui_levelup_caption")),
            Reward(view), RewardButtons(view)));
        var unlockedItems = new Column { Spacing = 12, Alignment = Side.Center }.Fitting().At(Side.Top, 0, -36).With(
            HudStyle.Plate(HudStyle.Words("", 25).Localized(view, "ui_levelup_unlocked")).And(Panels.Row(0, new Margins(18, 6))),
            new Row { Spacing = 18, Alignment = Side.Center }.And(view.CollectionLevelUpUnlockedGenericUpgradeItem));
        view.RootUnlocked = unlockedItems.Object;
        view.Body = stage.Body;

        // Clicks on the background move the hero: the player can choose his reward later. The background isn't interactable,
        // so that keys only select the other buttons.
        stage.Background.And(new ClickForwarder()).Interactable = false;
        return view.Stretched().And(view.FadeGroup, new FocusScope { AllowsWalking = true }, new HidesUiBehind())
            .With(RewardEffects.Salute(), stage.Root.With(unlockedItems));
    }

    /// <summary>A button that multiplies the reward for an advertisement.</summary>
    public static ButtonRewardSmart AdButton(out Text caption, out UiCurrencyView amount)
    {
        var watch = Elements.AdButton(44, Gain(out caption, out amount)).Sized(ButtonWidth, ButtonHeight);
        watch.Button.KeepsColor();
        return watch;
    }

    public static Button TicketButton(out Text caption, out UiCurrencyView amount) =>
        Elements.TicketButton(40, Labels.Number("1", 40), Gain(out caption, out amount)).KeepsColor()
            .Sized(ButtonWidth, ButtonHeight);

    /// <summary>Caption and amount below each other, next to the icon of the price.</summary>
    private static Column Gain(out Text caption, out UiCurrencyView amount) => new Column { Alignment = Side.Center }
        .With(caption = Labels.Bright("", 26), amount = Elements.Amount(26));

    private static Box Star(UiLevelUpView view)
    {
        var star = Labels.Icon(ModelIcons.Of(Goods.StarBadge, pixels: 256), 112).At(Side.Center);
        return new Box().Sized(96, 68).With(star, view.TextLevel = Labels.Number("", 40).Stretched());
    }

    private static Row Reward(UiLevelUpView view)
    {
        UiCurrencyView amount = Elements.DarkAmount(46);
        view.RewardUiCurrencyViewBase = amount;
        return new Row { Spacing = 14, Alignment = Side.Center }.With(
            view.TextReward = Labels.Plain("", 32).Localized(view, "ui_levelup_reward"), amount);
    }

    private static Row RewardButtons(UiLevelUpView view)
    {
        var buttons = new Row { Spacing = 16, Alignment = Side.Center }.With(
            view.ButtonNoThanks = Buttons.Free(Labels.Bright("", 32).Localized(view, "ui_levelup_thanks")).KeepsColor()
                .Sized(TakeButtonWidth, RewardLayouts.ButtonHeight).And(Motions.Press()).AsDefault(),
            view.ButtonContinue = Buttons.Free(Labels.Bright("", 32).Localized(view, "general_continue")).KeepsColor()
                .Sized(TakeButtonWidth, RewardLayouts.ButtonHeight).AsDefault(),
            view.ButtonRewardSmart = AdButton(out var watchCaption, out var watchAmount),
            view.ButtonTickets = TicketButton(out var ticketCaption, out var ticketAmount));
        view.TextButtonRewardCaption = watchCaption;
        view.CurrencyViewButtonReward = watchAmount;
        view.TextButtonTicketsCaption = ticketCaption;
        view.CurrencyViewButtonTickets = ticketAmount;
        return buttons;
    }

    private static UiLevelUpUnlockedGenericUpgradeItem UnlockedItem()
    {
        var view = new UiLevelUpUnlockedGenericUpgradeItem();
        return view.Sized(300, 84).And(new Image(HudStyle.Box) { CatchesPointer = false }).With(
            view.Icon = Elements.Icon(84).At(Side.Left, 6, 4),
            view.TextCaption = Wrapped(HudStyle.Words("", 25)).Stretched(new Margins(96, 8, 0, 0)));
    }

    private static Text Wrapped(Text text)
    {
        text.Wraps = true;
        text.Alignment = Side.Left;
        text.MinSize = 18;
        return text;
    }
}
