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
    private const float BagCell = 168;

    private const float WornCell = 244;

    /// <summary>Of what he may still find: there is room for a word below it.</summary>
    private const float FindCell = 152;

    private const float ShelfHeight = 236;

    /// <summary>With all that he has.</summary>
    private static readonly Shelf Shelf = new(ShelfHeight);

    private static Picture Sword => field ??= Icons.Tool(Gear.Sword);

    private static Picture Axe => field ??= Icons.Tool(Gear.Axe);

    private static Picture Basket => Portraits.Of(Tools.Basket, new(90, 0, 0));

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
        var window = Shelf.Window(view.TextCaption = Labels.Bright("", 50), view.ButtonClose = Buttons.Close(),
            new Page(Dressed, view.UiTabSkinsView),
            new Page(Sword, view.UiTabWeaponView),
            new Page(Axe, view.UiTabToolsView),
            new Page(Basket, view.UiTabResourcesView));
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
        return view.ImageHero = Shelf.Behind(Stages.Before(place));
    }

    private static UiTabWeaponView Weapons()
    {
        var view = new UiTabWeaponView();
        return Worn(view, "ui_hero_no_weapons", ["Weapon", "Helmet", "Boots", "Armor"],
            Stat(Signs.Sword, Tone.Reward.Color, view.TextStatAttack = Labels.Number("", 40)),
            Stat(Signs.Heart, Tone.Danger.Light, view.TextStatHealth = Labels.Number("", 40)));
    }

    private static UiTabToolsView ToolBag()
    {
        var view = new UiTabToolsView();
        return Worn(view, "ui_hero_no_tools", ["Axe", "Pickaxe", "Scissors", "FishingRod"],
            Stat(Signs.Hammer, Tone.Reward.Color, view.TextStatAxe = Labels.Number("", 40)),
            Stat(Signs.Hammer, Tone.Reward.Color, view.TextStatPickaxe = Labels.Number("", 40)),
            Stat(Signs.Hammer, Tone.Reward.Color, view.TextStatScissors = Labels.Number("", 40)),
            Stat(Signs.Hammer, Tone.Reward.Color, view.TextStatFishingRod = Labels.Number("", 40)));
    }

    /// <param name="slots">What he wears, above all that lies in his bag.</param>
    /// <param name="stats">What that makes of him, below it.</param>
    private static T Worn<T>(T view, string nothing, ReadOnlySpan<string> slots, params ReadOnlySpan<UiPart> stats)
        where T : UiTabEquipmentView
    {
        var worn = new Row { Spacing = Shelf.Gap, Alignment = Side.Center };
        foreach (var id in slots)
        {
            var slot = Slot(id);
            view.SlotsEquipped.Add(slot);
            worn.With(slot);
        }

        var cells = Shelf.Line();
        view.CollectionInventoryCells = new()
        {
            CollectionTemplate = new("Thing", static () => Cells.Own(BagCell).Object),
            CollectionRoot = cells.Object,
        };
        var badges = Badges.States().At(Side.TopRight, Side.Center, -10, -10);
        view.AttentionMerge = new AttentionState { AttentionRoot = badges.Object };
        var empty = Hopes(Labels.Plain("", 30).Says(view, nothing),
            [.. view.SlotsEquipped.SelectMany(static slot => slot.Finds)]);
        view.NoItemsCaptionRoot = empty.Object;
        return view.Stretched().And(view.CollectionInventoryCells).With(
            Shelf.Beside(
                worn.Fitting().At(Side.Bottom, 0, 102),
                new Row { Spacing = Shelf.Gap, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, 20).With(stats)),
            Shelf.Holding(new Row { Spacing = 24, Alignment = Side.Center }.Stretched().With(
                new Box().High(ShelfHeight).Growing().With(Shelf.Many(cells), empty),
                view.ButtonMerge = Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Plus, 46),
                    Labels.Bright("", 40).Says(view, "ui_merge_caption")).Sized(300, 116).And(view.AttentionMerge).With(badges))));
    }

    /// <summary>In place of things: what could lie here, and where it comes from.</summary>
    private static Box Hopes(Text words, params ReadOnlySpan<UiPart> finds) =>
        new Box().Stretched(new Margins(0, 0, 10, 20)).With(
            new Row { Spacing = Shelf.Gap, Alignment = Side.Center }.Along(Side.Top, FindCell).With(finds),
            Pieces.Centred(words).Along(Side.Bottom, 40));

    private static EquippedSlotView Slot(string id)
    {
        var badges = Badges.States().At(Side.TopRight, Side.Center, -12, -12);
        var view = new EquippedSlotView
        {
            Id = id,
            AttentionState = new AttentionState { AttentionRoot = badges.Object },
            Finds = [Cells.Find(FindCell), Cells.Find(FindCell)],
        };
        return view.Sized(WornCell, WornCell).And(view.AttentionState).With(
            Cells.Empty(size: WornCell).With(view.Shadow = Cells.Shadow(size: WornCell)),
            badges,
            (view.UiInventoryCell = Cells.Own(WornCell)).At(Side.Center));
    }

    private static Row Stat(Sign sign, Color color, Text value) =>
        new Row { Spacing = 10, Alignment = Side.Center }.Sized(WornCell, 64)
            .And(new Image(Panels.ShadeBox) { CatchesPointer = false }).With(Labels.Sign(sign, 46, color), value);

    private static UiTabResourcesView Bag()
    {
        var view = new UiTabResourcesView();
        var cells = Shelf.Line();
        view.CollectionSlotCurrencyView = new()
        {
            CollectionTemplate = new("Good", static () => Cells.Good(BagCell).Object),
            CollectionRoot = cells.Object,
        };
        Mesh[] goods =
            [Goods.Wood, Goods.Stone, Goods.Wool, Goods.Fish, Goods.Apple, Goods.Plank, Goods.Cloth, Goods.Bread];
        var empty = Hopes(Labels.Plain("", 30).Says(view, "ui_hero_no_goods"),
            [.. goods.Select(static good => Cells.Empty(Portraits.Of(good), FindCell))]);
        view.RootFrameNoResources = empty.Object;
        return view.Stretched().And(view.CollectionSlotCurrencyView).With(
            Shelf.Beside(Pictures.Thing(Portraits.Of(Tools.Basket, new(90, 0, 0), 512), 380).At(Side.Center)),
            Shelf.Holding(Shelf.Many(cells), empty));
    }

    private static UiTabSkinsView Clothes()
    {
        var view = new UiTabSkinsView();
        var cells = Shelf.Line();
        view.CollectionSkinsCell = new()
        {
            CollectionTemplate = new("Clothes", static () => Skin().Object),
            CollectionRoot = cells.Object,
        };
        var buttons = new Row { Spacing = 20, Alignment = Side.Center };
        view.ButtonsRoot = buttons.InRect().Object;
        var price = view.ButtonUnlockSoftUiCurrencyViewBase = Pieces.Amount(46);
        view.ButtonUnlockRewarded = Pieces.Watch(56, view.TextRewardedCount = Labels.Number("", 42)).Sized(300, 116);
        view.DescriptionText = Pieces.Advice(34, Shelf.Width - 120);
        return view.Stretched().And(view.CollectionSkinsCell).With(
            Shelf.Beside(new Column { Spacing = 26, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, 20).With(
                Panels.Shade().And(Panels.Line(0, new Margins(30, 18))).With(view.DescriptionText),
                buttons.With(
                    view.ButtonUseSkin = Buttons.Of(Tone.Buy, Labels.Bright("", 46).Says(view, "ui_hero_wear")).Sized(400, 116),
                    view.ButtonUnlockSoft = Buttons.Of(Tone.Buy, price).Sized(360, 116),
                    view.ButtonUnlockRewarded,
                    view.ButtonUnlockTicket = Pieces.UseTicket(56, Labels.Number("1", 42)).Sized(300, 116),
                    view.ButtonLocked = Locked(view)))),
            Shelf.Holding(Shelf.Many(cells)));
    }

    /// <summary>Nothing to press, only a word.</summary>
    private static Button Locked(UiTabSkinsView view) => new Button { Interactable = false, GreysWhenLocked = false }
        .Sized(600, 116).With(
            Panels.Shade(Pieces.Centred(Labels.Bright("", 34).Says(view, "ui_hero_not_yet")).Stretched(12)).Stretched());

    private static UiSkinCellView Skin()
    {
        var badges = Badges.States().At(Side.TopRight, Side.Center, -14, -14);
        var view = new UiSkinCellView
        {
            AttentionState = new AttentionState { AttentionRoot = badges.Object },
            ZindleAnimator = Motions.Choice(),
            TextRwAccumulated = Labels.Number("", 32),
            UiCurrencyViewAvailable = Pieces.DarkAmount(34),
        };
        var body = new Image(Panels.TileBox);
        var owned = Prices.Done(64).At(Side.BottomRight, -14, 24);
        var foot = view.UiCurrencyViewAvailable.At(Side.Bottom, 0, 22);
        var bar = view.SliderRwCount = Bars.Progress(Tone.Reward, 200, 40, view.TextRwAccumulated.Stretched())
            .At(Side.Bottom, 0, 26);
        var single = Labels.Sign(Signs.Rest, 50).At(Side.Bottom, 0, 22);
        var locked = Badges.Locked().Sized(60, 60).At(Side.BottomRight, -14, 24);
        var unknown = new Image(Panels.CardBox) { Color = Color.Hex("#D9CDC6"), CatchesPointer = false }.Stretched()
            .With(Labels.Sign(Signs.Help, 110, Color.Hex("#A99C98")).At(Side.Center, 0, 6));
        view.StateRoots = [null, owned.Object, locked.Object, foot.Object, bar.Object, single.Object, unknown.Object];
        var face = new Box().Stretched().With(
            view.SelectedRoot = new Image(Panels.HaloBox) { CatchesPointer = false }.Stretched(-6).Hidden().Object,
            Pieces.Centred(view.Caption = Labels.Plain("", 28)).Along(Side.Top, 40, new Margins(12, 12, 6, 0)),
            view.Icon = new Image { CatchesPointer = false, Drop = 8 }.Sized(146, 146).At(Side.Center, 0, -8),
            owned, locked, foot, bar, single, unknown, badges);
        return view.Sized(260, 206).And(view.ZindleAnimator, view.AttentionState).With(
            (view.ButtonSelect = new Button { Body = body, Face = face.RectOf() }).Stretched().And(body).With(face));
    }
}
