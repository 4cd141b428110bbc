using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The window with the hero, his clothes, his weapons, his tools and his bag.</summary>
internal static class HeroScreens
{
    public const float StageWidth = 640;

    /// <summary>Of the list beside the stage.</summary>
    public static readonly Margins Beside = new(StageWidth + 32, 0, 0, 0);

    /// <summary>How high the hero stands above the foot of his piece of land.</summary>
    private const float Ground = 0.72f;

    /// <summary>Nothing stands beside the bag, and it holds few kinds of things.</summary>
    private const float GoodSize = 192;

    private static Picture Sword => field ??= Icons.Tool(Gear.Sword[0]);

    private static Picture Axe => field ??= Icons.Tool(Gear.Axe[0]);

    private static Picture Basket => Portraits.Of(Tools.Basket, new(90, 0, 0));

    private static Picture Treasure =>
        field ??= Pictures.Group(192, 192, 24, 20, Pictures.Chest(Props.ChestBox, Props.ChestLid));

    private static Picture Dressed => field ??= new ModelPicture(Icons.Person(Figures.Knight)(), 128, 128);

    public static UiCharacterUpgradeView Equipment()
    {
        var view = new UiCharacterUpgradeView
        {
            FadeGroup = new FadeGroup { IsOnePicture = true },
            UiTabSkinsView = Clothes(),
            UiTabWeaponView = Weapons(),
            UiTabToolsView = ToolBag(),
            UiTabResourcesView = Bag(),
        };
        var window = Windows.Large(view.TextCaption = Labels.Bright("", 50), view.ButtonClose = Buttons.Close(),
            [
                new Page(Dressed, view.UiTabSkinsView),
                new Page(Sword, view.UiTabWeaponView),
                new Page(Axe, view.UiTabToolsView),
                new Page(Basket, view.UiTabResourcesView),
            ],
            Stage(view), view.UiTabSkinsView, view.UiTabWeaponView, view.UiTabToolsView, view.UiTabResourcesView);
        view.ToggleGroup = window.Object;
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            Pieces.Purse(),
            view.Body = window.RectOf());
    }

    private static Image Stage(UiCharacterUpgradeView view)
    {
        var place = new SceneObject("Hero") { Transform = { LocalPosition = new(0, Ground, 0) } };
        view.SpawnPointPlayerMain = place.Transform;
        var stage = new LiveStage(Pictures.Put(Stages.Holm(1.15f), y: Ground), place);
        var picture = new ModelPicture(stage.Subject, 640, 720)
        {
            IsLive = true,
            Yaw = 14,
            Pitch = 9,
            Frame = new(1.9f, 2.6f),
        };
        var sky = Stages.Sky(Labels.Icon(picture, 640).At(Side.Center, 0, 36)).And(stage).Along(Side.Left, StageWidth);
        view.StageRoot = sky.Object;
        return sky;
    }

    private static UiTabWeaponView Weapons()
    {
        var view = new UiTabWeaponView();
        return Worn(view, "ui_hero_no_weapons", ["Weapon", "Helmet", "Boots", "Armor"],
            Stat(Labels.Sign(Signs.Sword, 66, Tone.Neutral.Color), 220, view.TextStatAttack = Labels.Number("", 42)),
            Stat(Labels.Sign(Signs.Heart, 66, Tone.Danger.Color), 220, view.TextStatHealth = Labels.Number("", 42)));
    }

    private static UiTabToolsView ToolBag()
    {
        var view = new UiTabToolsView();
        return Worn(view, "ui_hero_no_tools", ["Axe", "Pickaxe", "Scissors", "FishingRod"],
            Tool(Gear.Axe[0], view.TextStatAxe = Labels.Number("", 34)),
            Tool(Gear.Pickaxe[0], view.TextStatPickaxe = Labels.Number("", 34)),
            Tool(Gear.Scissors[0], view.TextStatScissors = Labels.Number("", 34)),
            Tool(Gear.StoutRod[0], view.TextStatFishingRod = Labels.Number("", 34)));

        static Box Tool(Mesh tool, Text value) => Stat(Labels.Icon(Portraits.Of(tool, new(0, 0, 40)), 62), 136, value);
    }

    /// <param name="slots">In the corners of the stage: the upper left one, the upper right one, the lower ones.</param>
    private static T Worn<T>(T view, string nothing, ReadOnlySpan<string> slots, params ReadOnlySpan<UiPart> stats)
        where T : UiTabEquipmentView
    {
        var stage = new Box().Along(Side.Left, StageWidth).With(
            new Row { Spacing = 12, Alignment = Side.Center }.Along(Side.Bottom, 80, new Margins(12, 12, 0, 22)).With(stats));
        for (var i = 0; i < slots.Length; i++)
        {
            var slot = Slot(slots[i]);
            view.SlotsEquipped.Add(slot);
            stage.With(i switch
            {
                0 => slot.At(Side.TopLeft, 26, -26),
                1 => slot.At(Side.TopRight, -26, -26),
                2 => slot.At(Side.BottomLeft, 26, 128),
                _ => slot.At(Side.BottomRight, -26, 128),
            });
        }

        var cells = Grid();
        view.CollectionInventoryCells = new()
        {
            CollectionTemplate = new("Thing", static () => Cells.Own().Object),
            CollectionRoot = cells.Object,
        };
        var badges = Badges.States().At(Side.TopRight, Side.Center, -10, -10);
        view.AttentionMerge = new AttentionState { AttentionRoot = badges.Object };
        var empty = Lists.Nothing(Treasure, Labels.Plain("", 34).Says(view, nothing));
        view.NoItemsCaptionRoot = empty.Object;
        return view.Stretched().And(view.CollectionInventoryCells).With(
            stage,
            new Box().Stretched(Beside).With(
                Lists.Scrolling(new ScrollView().With(cells)).Stretched(new Margins(0, 0, 0, 124)).With(empty),
                view.ButtonMerge = Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Plus, 46),
                    Labels.Bright("", 40).Says(view, "ui_merge_caption")).Sized(400, 104).At(Side.Bottom)
                    .And(view.AttentionMerge).With(badges)));
    }

    private static EquippedSlotView Slot(string id)
    {
        var badges = Badges.States().At(Side.TopRight, Side.Center, -12, -12);
        var view = new EquippedSlotView { Id = id, AttentionState = new AttentionState { AttentionRoot = badges.Object } };
        return view.Sized(Cells.Size, Cells.Size).And(view.AttentionState).With(
            Cells.Empty().With(view.Shadow = Cells.Shadow()),
            badges,
            (view.UiInventoryCell = Cells.Own()).At(Side.Center));
    }

    /// <summary>Empty places show how much more there may be.</summary>
    /// <param name="columns">In the width of the list.</param>
    /// <param name="rows">In its height, with one that is cut.</param>
    public static GridLayout Grid(float cell = Cells.Size, int columns = 5, int rows = 5)
    {
        return Make().InRect().With(Make().Along(Side.Top, rows * cell * 1.2f).Free()
            .With([.. Enumerable.Range(0, columns * rows).Select(_ => (UiPart)Cells.Empty(size: cell))]));

        GridLayout Make() => new() { CellSize = new(cell), Spacing = new(16, 16), Padding = new Margins(24, 0, 14, 14) };
    }

    private static Box Stat(Image icon, float width, Text value) => new Box().Sized(width, 70).With(
        Panels.Shade().Stretched(),
        icon.At(Side.Left, Side.Center, 34, 0),
        value.Stretched(new Margins(62, 10, 0, 0)));

    private static UiTabResourcesView Bag()
    {
        var view = new UiTabResourcesView();
        var cells = Grid(GoodSize, columns: 7, rows: 4);
        view.CollectionSlotCurrencyView = new()
        {
            CollectionTemplate = new("Good", static () => Cells.Good(GoodSize).Object),
            CollectionRoot = cells.Object,
        };
        var empty = Lists.Nothing(Basket, Labels.Plain("", 34).Says(view, "ui_hero_no_goods"));
        view.RootFrameNoResources = empty.Object;
        return view.Stretched().And(view.CollectionSlotCurrencyView)
            .With(Lists.Scrolling(new ScrollView().With(cells)).Stretched().With(empty));
    }

    private static UiTabSkinsView Clothes()
    {
        var view = new UiTabSkinsView();
        var cells = new GridLayout
        {
            CellSize = new(246, 276),
            Spacing = new(18, 18),
            Padding = new Margins(24, 0, 22, 22),
        }.InRect();
        view.CollectionSkinsCell = new()
        {
            CollectionTemplate = new("Clothes", static () => Skin().Object),
            CollectionRoot = cells.Object,
        };
        var buttons = new Row { Spacing = 20, Alignment = Side.Center };
        view.ButtonsRoot = buttons.InRect().Object;
        var price = view.ButtonUnlockSoftUiCurrencyViewBase = Pieces.Amount(46);
        view.ButtonUnlockRewarded = Pieces.Watch(56, view.TextRewardedCount = Labels.Number("", 42)).Sized(300, 104);
        return view.Stretched().And(view.CollectionSkinsCell).With(
            new Box().Along(Side.Left, StageWidth).With(
                Panels.Shade().Along(Side.Bottom, 96, new Margins(40, 40, 0, 26)).With(
                    (view.DescriptionText = Pieces.Centred(Labels.Bright("", 30), wraps: true)).Stretched(new Margins(24, 8)))),
            new Column { Spacing = 20, Stretches = true }.Stretched(Beside).With(
                Lists.Scrolling(new ScrollView().With(cells)).Growing(1, 1),
                buttons.High(104).With(
                    view.ButtonUseSkin = Buttons.Of(Tone.Buy, Labels.Bright("", 42).Says(view, "ui_hero_wear")).Sized(360, 104),
                    view.ButtonUnlockSoft = Buttons.Of(Tone.Buy, price).Sized(360, 104),
                    view.ButtonUnlockRewarded,
                    view.ButtonUnlockTicket = Pieces.UseTicket(56, Labels.Number("1", 42)).Sized(300, 104),
                    view.ButtonLocked = Locked(Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Lock, 60)).Sized(360, 104)))));
    }

    private static Button Locked(Button button)
    {
        button.Interactable = false;
        return button;
    }

    private static UiSkinCellView Skin()
    {
        var badges = Badges.States().At(Side.TopRight, Side.Center, -14, -14);
        var view = new UiSkinCellView
        {
            AttentionState = new AttentionState { AttentionRoot = badges.Object },
            ZindleAnimator = Motions.Choice(),
            TextRwAccumulated = Labels.Number("", 32),
            UiCurrencyViewAvailable = Pieces.Amount(36),
        };
        var body = new Image(Panels.TileBox);
        var owned = Prices.Done(64).At(Side.BottomRight, -14, 24);
        var foot = view.UiCurrencyViewAvailable.At(Side.Bottom, 0, 22);
        var bar = view.SliderRwCount = Bars.Progress(Tone.Reward, 200, 40, view.TextRwAccumulated.Stretched())
            .At(Side.Bottom, 0, 26);
        var single = Labels.Sign(Signs.Rest, 50).At(Side.Bottom, 0, 22);
        var locked = Badges.Locked().Sized(60, 60).At(Side.BottomRight, -14, 24);
        var unknown = new Image(Panels.CardBox) { Color = Color.Hex("#D9CDC6"), CatchesPointer = false }.Stretched()
            .With(Labels.Sign(Signs.Help, 130, Color.Hex("#A99C98")).At(Side.Center, 0, 6));
        view.StateRoots = [null, owned.Object, locked.Object, foot.Object, bar.Object, single.Object, unknown.Object];
        var face = new Box().Stretched().With(
            view.SelectedRoot = new Image(Tone.Ranks[1].Tile) { CatchesPointer = false }.Stretched().Hidden().Object,
            (view.Caption = Labels.Bright("", 28)).Along(Side.Top, 44, new Margins(12, 12, 10, 0)),
            view.Icon = new Image { CatchesPointer = false, Drop = 8 }.Sized(176, 176).At(Side.Center, 0, 8),
            owned, locked, foot, bar, single, unknown, badges);
        return view.And(view.ZindleAnimator, view.AttentionState).With(
            (view.ButtonSelect = new Button { Body = body, Face = face.RectOf() }).Stretched().And(body).With(face));
    }
}
