using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Guide;
using Game.UiViews;

namespace Content.Screens;

/// <summary>All piles of the holm in one list, and the button that calls to it.</summary>
internal static class WarehouseScreens
{
    private static readonly Template<UiRewardedKeepsItemView> PileTemplate = new("Pile", () => Pile().Object);

    public static UiRewardedKeepsView Piles()
    {
        var view = new UiRewardedKeepsView { FadeGroup = new FadeGroup() };
        var list = new GridLayout
        {
            CellSize = new(444, 116),
            Spacing = new(12, 12),
            StartCorner = Side.TopLeft,
            Padding = new Margins(16, 8, 14, 16),
        };
        view.CollectionRewardedKeepsItem = new() { CollectionTemplate = PileTemplate, CollectionRoot = list.InRect().Object };
        return view.Stretched().And(view.FadeGroup, view.CollectionRewardedKeepsItem).With(
            view.ButtonCloseBack = Buttons.Background(),
            Stages.Before(new SceneObject("Store")
            {
                Children = { Pictures.Put(Harvesters.Warehouse[3], z: -0.6f), Figures.Porter.Build().Put(1.1f, 0, 2.6f, 16) },
            }, 3),
            Pieces.Purse(),
            view.Body = Windows.Beside(Labels.Bright("", 50).Says(view, "building_caption_BuildingWarehouse"),
                view.ButtonClose = Buttons.Close(), [],
                Lists.Scrolling(new ScrollView().With(list)).Stretched(new Margins(0, 0, 0, 136)),
                new Row { Spacing = 24, Alignment = Side.Center }.Fitting().At(Side.Bottom).With(
                    view.ButtonReward = Pieces.Watch(56, Take(view)).Sized(440, 116),
                    view.ButtonTickets = Pieces.UseTicket(56, Take(view)).Sized(440, 116))).RectOf());
    }

    public static UiRewardedKeepsButtonView Door()
    {
        var view = new UiRewardedKeepsButtonView();
        view.ButtonSelect = QuietRow.Button(Portraits.Of(Harvesters.Warehouse[1]));
        return view.Stretched().With(Pieces.Edges().With(
            view.ButtonSelect.And(new RimPlace(Rim.Doors, 5), Motions.Part(), new HudArea()).With(
                QuietRow.Tip(view.ButtonSelect, null, Glass.Words("", 23).Says(view, "building_caption_BuildingWarehouse")))));
    }

    private static Text Take(UiRewardedKeepsView view) => Labels.Bright("", 44).Says(view, "ui_warehouse_take_all");

    private static UiRewardedKeepsItemView Pile()
    {
        var view = new UiRewardedKeepsItemView();
        return view.Sized(444, 116).With(
            new Image(Panels.CardBox) { CatchesPointer = false }.Stretched(),
            view.IconResource = Pieces.Icon(80).At(Side.Left, 12, 4),
            (view.TextCaption = Labels.Plain("", 31)).Along(Side.Top, 44, new Margins(102, 40, 8, 0)),
            view.SliderResFullness = Bars.Progress(Tone.Neutral, 320, 40, view.TextProgress = Labels.Number("", 27).Stretched())
                .At(Side.BottomLeft, 102, 20),
            view.SliderResFullnessFull = Bars.Progress(Tone.Reward, 320, 40, view.TextProgressFull = Labels.Number("", 27).Stretched())
                .At(Side.BottomLeft, 102, 20),
            view.RootIsFull = Badges.Dot(32).At(Side.TopRight, -12, -8).Object);
    }
}
