using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Content.Theme;

/// <summary>What a thing costs, on the button that pays. Green pays, amber watches, violet takes a ticket.</summary>
public static class Prices
{
    public const float Height = 88;

    public static Button Pay(Picture currency, string amount, bool canPay = true, float width = 260)
    {
        var button = Buttons.Of(Tone.Buy, Labels.Icon(currency, 56), Labels.Number(amount, 40)).Sized(width, Height);
        button.Interactable = canPay;
        return button;
    }

    /// <summary>Real money, or nothing at all.</summary>
    public static Button Word(string word, float width = 260, float size = 40) =>
        Buttons.Of(Tone.Buy, Labels.Bright(word, size)).Sized(width, Height);

    public static Button Watch(string word, float width = 260) =>
        Buttons.Of(Tone.Reward, Labels.Sign(Signs.Play, 50), Labels.Bright(word, 38)).Sized(width, Height);

    public static Button Ticket(Picture ticket, string amount, float width = 260) =>
        Buttons.Of(Tone.Ticket, Labels.Icon(ticket, 60), Labels.Number(amount, 40)).Sized(width, Height);

    /// <summary>How far something is that goes on by itself.</summary>
    public static Slider Running(string time, float share, float width = 260)
    {
        var bar = Bars.Progress(Tone.Neutral, width, 52, Labels.Number(time, 32).Stretched());
        bar.Fill = share;
        return bar;
    }

    /// <summary>Leads to the ways of shortening the wait.</summary>
    public static Button Hurry(string word, float width = 260) =>
        Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Clock, 48), Labels.Bright(word, 36)).Sized(width, Height);

    /// <summary>Comes back after a while.</summary>
    public static Box Wait(string time, float width = 260) => new Box().Sized(width, 62).With(
        Panels.Shade().Stretched(),
        Labels.Sign(Signs.Clock, 50).At(Side.Left, Side.Center, 36, 0),
        Labels.Number(time, 34).Stretched(new Margins(66, 18, 0, 0)));

    /// <summary>When something comes back, with words.</summary>
    public static Row Until(string text, float width = 430) => new Row { Spacing = 12, Alignment = Side.Right }.Sized(width, 56).With(
        Labels.Sign(Signs.Clock, 42, Tone.Faint), Labels.Plain(text, 29, Tone.Faint));

    /// <summary>Bought, learned or taken.</summary>
    public static Image Done(float size = 76) => new Image(Tone.Buy.Plate) { CatchesPointer = false }.Sized(size, size)
        .With(Labels.Sign(Signs.Check, size * 0.62f));

    /// <summary>What is missing: a lock and where it opens.</summary>
    public static Row Locked(string need, float width = 260) =>
        new Row { Spacing = 12, Alignment = Side.Center }.Sized(width, Height).With(
            Labels.Sign(Signs.Lock, 44, Tone.Locked.Dark), Labels.Plain(need, 30, Tone.Locked.Dark));

    /// <summary>An amount that the player may have or lack: red when it is too little.</summary>
    public static Row Need(Picture good, string has, string needs, bool isEnough, float size = 34) =>
        new Row { Spacing = 6, Alignment = Side.Center }.Fitting().With(
            Labels.Icon(good, size * 1.9f),
            Labels.Plain(has, size, isEnough ? Tone.Writing : Tone.Danger.Color),
            Labels.Plain("/" + needs, size, Tone.Faint));
}
