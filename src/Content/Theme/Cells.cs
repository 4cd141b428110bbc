using Game.Goods;
using Game.Ui;
using Game.UiViews;

namespace Content.Theme;

/// <summary>Square cells for equipment, goods and money.</summary>
public static class Cells
{
    public const float Size = 140;

    private static readonly Color SilhouetteColor = new(0.2f, 0.1f, 0.05f, 0.28f);

    private static readonly RoundedBox PaleBox = new()
    {
        Radius = 28,
        Top = Color.Hex("#EBD3A7"),
        Bottom = Color.Hex("#F6E8CB"),
        BorderWidth = 4,
        BorderColor = Color.Hex("#D3B07B"),
    };

    /// <summary>A piece of equipment. Its frame depends on its rarity.</summary>
    /// <param name="frameCovers">Images that can cover the frame.</param>
    public static T Item<T>(T view, float size = Size, params ReadOnlySpan<UiPart> frameCovers) where T : UiInventoryCellSlot =>
        view.Sized(size, size)
            .With(view.Frame = new Image(Tone.Ranks[0].Cell) { CatchesPointer = false }.Stretched())
            .With(frameCovers)
            .With(
                view.Icon = Icon(size * 0.86f).At(Side.Center, 0, size * 0.04f),
                view.Amount = AlignRight(Labels.Amount("", size * 0.17f)).Sized(size * 0.6f, size * 0.22f)
                    .At(Side.BottomRight, -size * 0.07f, 12));

    /// <summary>A piece of equipment as a button, with a badge and the marks for merging.</summary>
    public static UiInventoryCell ItemButton(float size = Size)
    {
        var badges = Badges.States().At(Side.TopRight, Side.Center, -12, -12);
        var view = new UiInventoryCell
        {
            ButtonSelect = new Button { GreysWhenLocked = false },
            AttentionState = new AttentionState { AttentionRoot = badges.Object },
        };

        var unableFrame = PaleFrame().Hidden();
        var maxLevelFrame = PaleFrame().Hidden();
        view.MergeUnable = unableFrame.Object;
        view.MaxStateRoot = maxLevelFrame.Object;

        return Item(view, size, unableFrame, maxLevelFrame)
            .And(view.ButtonSelect, view.AttentionState, new Image { Color = Color.Clear }).With(
            view.MergeSelected = new Image(Panels.HaloBox) { CatchesPointer = false }.Stretched(-3).Hidden()
                .With(Prices.CheckMark(size * 0.32f).At(Side.TopRight, 8, 8)).Object,
            badges);
    }

    /// <summary>An amount of money or goods, which have no rarity.</summary>
    public static UiCurrencyView Good(float size = Size)
    {
        var view = new UiCurrencyView();
        return view.Sized(size, size).With(GoodFace(view, size));
    }

    /// <summary>The front of a cell for money or goods, for cards that have a back as well.</summary>
    public static Image GoodFace(UiCurrencyView view, float size) =>
        new Image(Panels.CellBox) { CatchesPointer = false }.Stretched().With(
            view.Icon = Icon(size * 0.74f).At(Side.Center, 0, size * 0.08f),
            view.TextAmount = Labels.Amount("", size * 0.2f).Sized(size * 0.92f, size * 0.26f).At(Side.Bottom, 0, 10));

    /// <summary>A slot that isn't filled yet.</summary>
    public static Image Empty(float size) => new Image(Panels.SlotBox) { CatchesPointer = false }.Sized(size, size);

    /// <summary>Faint silhouette of what belongs in a slot.</summary>
    public static Image Silhouette(float size, Picture? picture = null) =>
        new Image(picture) { CatchesPointer = false, Color = SilhouetteColor }.Sized(size * 0.7f, size * 0.7f).At(Side.Center);

    /// <summary>
    /// A pale frame that covers the one of an item that can't be selected now. The item stays recognisable.
    /// </summary>
    private static Image PaleFrame() => new Image(PaleBox) { CatchesPointer = false }.Stretched(-3);

    private static Text AlignRight(Text amount)
    {
        amount.Alignment = Side.Right;
        return amount;
    }

    private static Image Icon(float size) => new Image { CatchesPointer = false }.Sized(size, size);
}
