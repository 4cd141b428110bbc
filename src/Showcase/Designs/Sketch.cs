/*
 * Supplies the designs with ready cells, price buttons, timers and windows that show fixed sample
 * words and numbers. Most helpers wrap the text in a label, hand it to the matching theme factory
 * and set a size. Large does more: it builds a window with tabs, then opens one tab and sets the
 * badges. Filled and Aligned set a property and return the same object, so that they fit into a
 * chain of calls.
 */
using Content.Theme;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;
using Libs.OpenUI;

namespace Showcase.Designs;

/// <summary>The pieces of windows with made-up words and numbers on them.</summary>
internal static class Sketch
{
    public static Row Purse(params ReadOnlySpan<(Picture Icon, string Amount)> purse)
    {
        // With adds each counter to this row itself, so the loop ignores its result and the row is
        // returned at the end.
        var row = new Row { Spacing = 40, Alignment = Side.Right }.Fitting().At(Side.TopRight, -134, -32);
        foreach (var (icon, amount) in purse)
            row.With(Panels.Counter(Labels.Icon(icon, 74), Labels.Number(amount, 34), 176));
        return row;
    }

    /// <summary>A large window at one of its pages.</summary>
    public static Box Large(Text title, Picture[] pages, int open, EAttentionState[] badges,
        params ReadOnlySpan<UiPart> parts)
    {
        var window = Windows.Large(title, Buttons.Close(), [.. pages.Select(static page => new Page(page, new UiView()))],
            parts);
        // Position n in this search is taken as the tab of page n, and inactive toggles are
        // included so that hidden ones do not shift the count. The open index has to lie within
        // the result.
        var tabs = window.Object.GetAllInChildren<ToggleState>(withInactive: true);
        tabs[open].Toggle.IsOn = true;
        // Badges may be shorter than the tabs, and the remaining tabs are then left alone; a
        // longer array would run past the end. Each tab that gets a badge needs an AttentionState.
        for (var i = 0; i < badges.Length; i++)
            tabs[i].Get<AttentionState>()!.SetState(badges[i], checkState: false);
        return window;
    }

    /// <summary>
    /// The rank is an index into Tone.Ranks and selects only the frame. Without a badge the bare
    /// cell is returned.
    /// </summary>
    public static UiInventoryCellSlot Item(int rank, Picture picture, string level, Image? badge = null,
        float size = Cells.Size)
    {
        var cell = Cells.Item(new UiInventoryCellSlot(), size);
        (cell.Frame.Picture, cell.Icon.Picture, cell.Amount.Value) = (Tone.Ranks[rank].Cell, picture, level);
        return badge is null ? cell : cell.With(badge.At(Side.TopRight, Side.Center, -12, -12));
    }

    public static UiCurrencyView Good(Picture picture, string amount, float size = Cells.Size)
    {
        var cell = Cells.Good(size);
        cell.Set(picture, amount);
        return cell;
    }

    /// <summary>
    /// With canPay false the button gets the same labels and size but cannot be pressed.
    /// </summary>
    public static Button Pay(Picture currency, string amount, bool canPay = true, float width = Prices.Width)
    {
        var button = Prices.Pay(Labels.Icon(currency, 56), Labels.Number(amount, 40)).Sized(width, Prices.Height);
        button.Interactable = canPay;
        return button;
    }

    public static Button Word(string word, float width = Prices.Width, float size = 40) =>
        Prices.Pay(Labels.Bright(word, size)).Sized(width, Prices.Height);

    public static Button Hurry(string word, float width = Prices.Width) =>
        Prices.Hurry(Labels.Bright(word, 36)).Sized(width, Prices.Height);

    public static Slider Running(string time, float share, float width = Prices.Width) =>
        Prices.Running(Labels.Number(time, 32)).Sized(width, 52).Filled(share);

    public static Box Wait(string time, float width = Prices.Width) =>
        Prices.Wait(Labels.Number(time, 34)).Sized(width, 62);

    public static Row Until(string words, float width = 430) => Prices.Until(Labels.Plain(words, 29)).Sized(width, 56);

    /// <summary>
    /// The text grows with the badge at 0.32 of its size: a badge of 220 gets a label of 70.4.
    /// </summary>
    public static Image Discount(string percent, float size) =>
        Badges.Discount(Labels.Number(percent, size * 0.32f), size);

    /// <summary>
    /// The share goes to Fill unchanged; callers pass fractions such as 0.64.
    /// </summary>
    public static Slider Filled(this Slider slider, float share)
    {
        slider.Fill = share;
        return slider;
    }

    public static Text Aligned(this Text text, System.Numerics.Vector2 side)
    {
        text.Alignment = side;
        return text;
    }
}
