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
    /// <summary>Of what lies in the bag: few things, large enough to be wanted.</summary>
    private const float BagCell = 196;

    private const float WornCell = 232;

    /// <summary>Between two cells of the same row.</summary>
    private const float Gap = 17;

    private static Picture Sword => field ??= Icons.Tool(Gear.Sword);

    private static Picture Axe => field ??= Icons.Tool(Gear.Axe);

    private static Picture Basket => Portraits.Of(Tools.Basket, new(90, 0, 0));

    private static Picture Treasure =>
        field ??= Pictures.Group(192, 192, 24, 20, static () => [Pictures.Chest(Props.ChestBox, Props.ChestLid)]);

    private static Picture Dressed => field ??= new ModelPicture(Icons.Person(Figures.Knight), 128, 128);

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
        var window = Windows.Beside(view.TextCaption = Labels.Bright("", 50), view.ButtonClose = Buttons.Close(),
            [
                new Page(Dressed, view.UiTabSkinsView),
                new Page(Sword, view.UiTabWeaponView),
                new Page(Axe, view.UiTabToolsView),
                new Page(Basket, view.UiTabResourcesView),
            ],
            view.UiTabSkinsView, view.UiTabWeaponView, view.UiTabToolsView, view.UiTabResourcesView);
        view.ToggleGroup = window.Object;
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            Hero(view),
            Pieces.Purse(),
            view.Body = window.RectOf());
    }

    private static Image Hero(UiCharacterUpgradeView view)
    {
        var place = new SceneObject("Hero");
        view.SpawnPointPlayerMain = place.Transform;
        return view.ImageHero = Stages.Before(place).And(new InsteadOfHero());
    }

    private static UiTabWeaponView Weapons()
    {
        var view = new UiTabWeaponView();
        return Worn(view, "ui_hero_no_weapons", ["Weapon", "Helmet", "Boots", "Armor"],
            Stat(Signs.Sword, Tone.Neutral.Color, view.TextStatAttack = Labels.Plain("", 42)),
            Stat(Signs.Heart, Tone.Danger.Color, view.TextStatHealth = Labels.Plain("", 42)));
    }

    private static UiTabToolsView ToolBag()
    {
        var view = new UiTabToolsView();
        return Worn(view, "ui_hero_no_tools", ["Axe", "Pickaxe", "Scissors", "FishingRod"],
            Stat(Signs.Hammer, Tone.Reward.Color, view.TextStatAxe = Labels.Plain("", 36)),
            Stat(Signs.Hammer, Tone.Reward.Color, view.TextStatPickaxe = Labels.Plain("", 36)),
            Stat(Signs.Hammer, Tone.Reward.Color, view.TextStatScissors = Labels.Plain("", 36)),
            Stat(Signs.Hammer, Tone.Reward.Color, view.TextStatFishingRod = Labels.Plain("", 36)));
    }

    /// <param name="slots">What he wears, above all that lies in his bag.</param>
    /// <param name="stats">What that makes of him, below it.</param>
    private static T Worn<T>(T view, string nothing, ReadOnlySpan<string> slots, params ReadOnlySpan<UiPart> stats)
        where T : UiTabEquipmentView
    {
        var worn = new Row { Spacing = Gap, Alignment = Side.Center };
        foreach (var id in slots)
        {
            var slot = Slot(id);
            view.SlotsEquipped.Add(slot);
            worn.With(slot);
        }

        var cells = Grid();
        view.CollectionInventoryCells = new()
        {
            CollectionTemplate = new("Thing", static () => Cells.Own(BagCell).Object),
            CollectionRoot = cells.Object,
        };
        var badges = Badges.States().At(Side.TopRight, Side.Center, -10, -10);
        view.AttentionMerge = new AttentionState { AttentionRoot = badges.Object };
        var empty = Lists.Promise(Treasure, Labels.Plain("", 40).Says(view, nothing));
        view.NoItemsCaptionRoot = empty.Object;
        return view.Stretched().And(view.CollectionInventoryCells).With(
            worn.Along(Side.Top, WornCell),
            new Row { Spacing = Gap, Alignment = Side.Center }.Along(Side.Top, 60, new Margins(0, 0, WornCell + 4, 0))
                .With(stats),
            Lists.Scrolling(new ScrollView().With(cells)).Stretched(new Margins(0, 0, WornCell + 74, 0)).With(empty),
            view.ButtonMerge = Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Plus, 46),
                Labels.Bright("", 40).Says(view, "ui_merge_caption")).Sized(400, 104).At(Side.Bottom, Side.Center, 0, -36)
                .And(view.AttentionMerge).With(badges));
    }

    private static EquippedSlotView Slot(string id)
    {
        var badges = Badges.States().At(Side.TopRight, Side.Center, -12, -12);
        var view = new EquippedSlotView { Id = id, AttentionState = new AttentionState { AttentionRoot = badges.Object } };
        return view.Sized(WornCell, WornCell).And(view.AttentionState).With(
            Cells.Empty(size: WornCell).With(view.Shadow = Cells.Shadow(size: WornCell)),
            badges,
            (view.UiInventoryCell = Cells.Own(WornCell)).At(Side.Center));
    }

    public static GridLayout Grid(float cell = BagCell) => new GridLayout
    {
        CellSize = new(cell),
        Spacing = new(16, 16),
        Padding = new Margins(12, 0, 14, 16),
        Alignment = Side.Top,
    }.InRect();

    private static Row Stat(Sign sign, Color color, Text value) =>
        new Row { Spacing = 8, Alignment = Side.Center }.Sized(WornCell, 56).With(Labels.Sign(sign, 44, color), value);

    private static UiTabResourcesView Bag()
    {
        var view = new UiTabResourcesView();
        var cells = Grid();
        view.CollectionSlotCurrencyView = new()
        {
            CollectionTemplate = new("Good", static () => Cells.Good(BagCell).Object),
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
            CellSize = new(292, 258),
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
            new Column { Spacing = 16, Stretches = true }.Stretched().With(
                Lists.Scrolling(new ScrollView().With(cells)).Growing(1, 1),
                (view.DescriptionText = Pieces.Centred(Labels.Plain("", 30), wraps: true)).High(44),
                buttons.High(104).With(
                    view.ButtonUseSkin = Buttons.Of(Tone.Buy, Labels.Bright("", 42).Says(view, "ui_hero_wear")).Sized(360, 104),
                    view.ButtonUnlockSoft = Buttons.Of(Tone.Buy, price).Sized(360, 104),
                    view.ButtonUnlockRewarded,
                    view.ButtonUnlockTicket = Pieces.UseTicket(56, Labels.Number("1", 42)).Sized(300, 104),
                    view.ButtonLocked = Locked(view))));
    }

    /// <summary>Nothing to press, only a word.</summary>
    private static Button Locked(UiTabSkinsView view) => new Button { Interactable = false, GreysWhenLocked = false }
        .Sized(600, 104).With(Pieces.Centred(Labels.Plain("", 32, Tone.Faint).Says(view, "ui_hero_not_yet")).Stretched());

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
            view.Icon = new Image { CatchesPointer = false, Drop = 8 }.Sized(182, 182).At(Side.Center, 0, 2),
            owned, locked, foot, bar, single, unknown, badges);
        return view.And(view.ZindleAnimator, view.AttentionState).With(
            (view.ButtonSelect = new Button { Body = body, Face = face.RectOf() }).Stretched().And(body).With(face));
    }
}
