/*
 * Builds the page on which the player looks through skins and wears or unlocks one. Page puts the
 * description and the action buttons in the details area of the given shelf window and a scrolling
 * row of cells on its shelf. Skin is the template of a cell and prepares a separate sign for each
 * state listed in its dictionary. Neither method decides what is visible: they hand the roots and
 * buttons to the views.
 */
using Content.Models;
using Content.Theme;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The page of the hero's window with his skins.</summary>
internal static class SkinsPage
{
    public static UiTabSkinsView Page(ShelfWindow shelf)
    {
        var view = new UiTabSkinsView();
        var cells = ShelfWindow.EntryRow();
        view.CollectionSkinsCell = new()
        {
            CollectionTemplate = new("Clothes", static () => Skin().Object),
            CollectionRoot = cells.Object,
        };

        // Made before the tree, since ButtonsRoot needs its object; the buttons are added further
        // down.
        var buttons = new Row { Spacing = 20, Alignment = Side.Center };
        view.ButtonsRoot = buttons.InRect().Object;
        // The same instance is the view's price and the content of ButtonUnlockSoft, so an amount
        // set through the view appears on the button.
        var price = Elements.Amount(46);
        view.ButtonUnlockSoftUiCurrencyViewBase = price;
        view.ButtonUnlockRewarded = Elements.AdButton(56, view.TextRewardedCount = Labels.Number("", 42)).Sized(300, 116);
        view.DescriptionText = Elements.Advice(34, ShelfWindow.Width - 120);

        return view.Stretched().And(view.CollectionSkinsCell).With(
            shelf.Details(new Column { Spacing = 26, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, 20).With(
                Panels.Shade().And(Panels.Row(0, new Margins(30, 18))).With(view.DescriptionText),
                buttons.With(
                    view.ButtonUseSkin = Buttons.Free(Labels.Bright("", 46).Localized(view, "ui_hero_wear")).Sized(400, 116),
                    view.ButtonUnlockSoft = Buttons.Of(Tone.Buy, price).Sized(360, 116),
                    view.ButtonUnlockRewarded,
                    view.ButtonUnlockTicket = Elements.TicketButton(56, Labels.Number("1", 42)).Sized(300, 116),
                    view.ButtonLocked = LockedText(view)))),
            shelf.ShelfContent(ShelfWindow.ScrollingRow(cells)));
    }

    /// <summary>A text instead of a button, for skins that can't be unlocked.</summary>
    private static Button LockedText(UiTabSkinsView view) => new Button { Interactable = false, GreysWhenLocked = false }
        .Sized(600, 116).With(
            Panels.Shade(Elements.Centred(Labels.Bright("", 34).Localized(view, "ui_hero_not_yet")).Stretched(12)).Stretched());

    private static UiSkinCellView Skin()
    {
        // Created before the view, because the initializer of AttentionState reads its object.
        var badges = Badges.States().At(Side.TopRight, Side.Center, -14, -14);
        var view = new UiSkinCellView
        {
            AttentionState = new AttentionState { AttentionRoot = badges.Object },
            ZindleAnimator = Motions.Choice(),
            TextRwAccumulated = Labels.Number("", 32),
            UiCurrencyViewAvailable = Elements.DarkAmount(34),
        };

        var body = new Image(Panels.TileBox);
        var ownedMark = Prices.CheckMark(64).At(Side.BottomRight, -14, 24);
        var price = view.UiCurrencyViewAvailable.At(Side.BottomRight, -16, 26);
        var bar = Bars.Progress(Tone.Reward, 200, 40, view.TextRwAccumulated.Stretched()).At(Side.Bottom, 0, 26);
        // The bar has two roles: the slider shows the progress, and its object is also the sign of
        // the state AvailableRwBar.
        view.SliderRwCount = bar;
        var ticketIcon = Labels.Icon(ModelIcons.Of(Goods.Ticket), 62).At(Side.BottomRight, -18, 20);
        var lockIcon = Badges.Locked().Sized(60, 60).At(Side.BottomRight, -14, 24);
        var unknownCover = new Image(Panels.SlotBox) { CatchesPointer = false }.Stretched()
            .With(Labels.Icon(UiIcons.Help, 90, Tone.Faint).At(Side.Center));
        // The signs overlap at the bottom of the cell, so just the one of the current state should
        // be visible. None is hidden here. A new state that needs a sign must be added here and to
        // the face below.
        view.StateRoots = new Dictionary<ESkinState, SceneObject>
        {
            [ESkinState.Used] = ownedMark.Object,
            [ESkinState.Locked] = lockIcon.Object,
            [ESkinState.Available] = price.Object,
            [ESkinState.AvailableRwBar] = bar.Object,
            [ESkinState.AvailableRwSingle] = ticketIcon.Object,
            [ESkinState.Mystic] = unknownCover.Object,
        };

        // The order matters, since later parts lie over earlier ones: the halo is behind
        // everything and reaches 6 beyond the edge, the cover of an unknown skin hides its icon,
        // caption and signs, and the badges stay visible above the cover.
        var face = new Box().Stretched().With(
            view.SelectedRoot = new Image(Panels.HaloBox) { CatchesPointer = false }.Stretched(-6).Hidden().Object,
            Elements.Centred(view.Caption = Labels.Plain("", 28)).Along(Side.Top, 40, new Margins(12, 12, 6, 0)),
            view.Icon = new Image { CatchesPointer = false, ShadowOffset = 8 }.Sized(158, 158).At(Side.Left, 4, -14),
            ownedMark, lockIcon, price, bar, ticketIcon, unknownCover, badges);
        return view.Sized(260, 206).And(view.ZindleAnimator, view.AttentionState).With(
            (view.ButtonSelect = new Button { Body = body, Face = face.RectOf() }).Stretched().And(body).With(face));
    }
}
