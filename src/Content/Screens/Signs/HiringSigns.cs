using Content.Theme;
using Game.Rewards;

namespace Content.Screens;

/// <summary>The sign above a porter who can be hired: what he costs, what he carries, and how long he still works.</summary>
public static class HiringSigns
{
    public static UiBotHiringView Offer()
    {
        var view = new UiBotHiringView();
        var offer = WorldBoards.Timed(view.IconProgressBar = new Image(Tone.Reward.Bar),
            GoodsIcon(view.IconResources = new Image()),
            view.RootIsFree = CostIcon(UiIcons.Gift).Hidden().Object,
            view.RootIconCurrencyVideo = CostIcon(UiIcons.Film).Object,
            view.RootIconCurrencyTicket = CostIcon(UiIcons.Ticket).Object,
            view.RootLoaderAd = CostIcon(UiIcons.Clock).Object).At(Side.Bottom).And(Motions.Pop());

        var timer = WorldBoards.Timed(view.IconProgressBarTimer = new Image(Tone.Buy.Bar),
            GoodsIcon(view.IconResourcesTimer = new Image()),
            view.TextTimer = Labels.Number("", 58)).At(Side.Bottom).And(Motions.Pop());
        view.RootOffer = offer.Object;
        view.RootTimer = timer.Hidden().Object;
        return view.Sized(WorldBoards.Width, 130).At(Side.Bottom).With(offer, timer);
    }

    /// <summary>The sign that explains a porter's work: the goods that he carries, and what they become.</summary>
    /// <param name="target">Icon of what the goods become.</param>
    public static UiRewardedCastlebotInfoView Errand(Picture target)
    {
        var view = new UiRewardedCastlebotInfoView();
        return view.Sized(WorldBoards.Width, 120).At(Side.Bottom, 0, 130).And(Motions.Pop()).With(
            new Image(WorldBoards.Box) { CatchesPointer = false }.Stretched(),
            new Row { Spacing = 8, Alignment = Side.Center }.Stretched().With(view.IconResourceSource = Elements.Icon(94),
                Labels.Icon(UiIcons.ArrowRight, 64, Tone.Buy.Light), Labels.Icon(target, 94)));
    }

    private static Image GoodsIcon(Image image)
    {
        image.CatchesPointer = false;
        return image.Sized(WorldBoards.CellHeight, WorldBoards.CellHeight);
    }

    private static Image CostIcon(VectorIcon icon) => Labels.Icon(icon, 70);
}
