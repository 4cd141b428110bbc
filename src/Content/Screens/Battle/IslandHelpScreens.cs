using Content.Clips;
using Content.Outposts;
using Content.Theme;
using Game.Ui;
using Game.UiViews;
using Game.World;

namespace Content.Screens;

/// <summary>Screens for the help that islands offer to the hero: ballistas, recruits and weapons.</summary>
internal static class IslandHelpScreens
{
    public static ModelPicture Bolt => ModelIcons.Of(SiegeBallista.Bolt, new(-48, 90, 0));

    /// <summary>
    /// The button that fires the ballista, with its remaining bolts. It is in the corner of the screen, since soldiers
    /// stand below the centre until the bombardment is over.
    /// </summary>
    public static UiBallistaView Ballista()
    {
        var view = new UiBallistaView
        {
            CollectionAmmoBombItem = new() { CollectionTemplate = new("Bolt", static () => RemainingBolt().Object) },
            ButtonAttackUiView = new UiViewCanvasGroup { FadeGroup = new FadeGroup() },
        };
        var button = view.ButtonAttackUiView;
        var bolts = new Row().And(view.CollectionAmmoBombItem);
        view.AmmoRoot = bolts.Object;
        return view.Stretched().With(new SafeArea().With(
            button.Sized(400, 88).At(Side.BottomRight, -HudStyle.Edge, HudStyle.Edge).And(button.FadeGroup).With(
                button.Body = AttackButton(view, bolts).Stretched().RectOf())));
    }

    private static Button AttackButton(UiBallistaView view, Row bolts)
    {
        view.ButtonAttack = Buttons.Of(Tone.Danger,
            Labels.Icon(UiIcons.Swords, 54),
            view.TextButtonAttack = Labels.Bright("", 36).Localized(view, "ui_ballista_fire"),
            bolts).AsDefault().KeepsColor();
        return view.ButtonAttack;
    }

    public static UiRecruitsReward Recruits() => Recruits(new UiRecruitsReward(), "ui_recruits_joined");

    public static UiRecruitsRewardFinishIn LastRecruits() =>
        Recruits(new UiRecruitsRewardFinishIn(), "ui_recruits_plea");

    /// <summary>
    /// The weapon that the hero has found. It is shown on a low strip, above which he holds up the sword.
    /// </summary>
    public static UiWeaponReward Weapon()
    {
        var view = new UiWeaponReward { Caption = RewardLayouts.Title(34), Icon = Elements.Icon(96) };
        var receivedWeapon = new Box().Stretched().And(new HoldsUpItem(view.Icon.Object)).With(RewardEffects.Salute());
        view.RootReceived = receivedWeapon.Object;
        view.With(receivedWeapon);
        var ribbon = Panels.Ribbon(Tone.Reward, view.Caption.Localized(view, "ui_weapon_drawn"));
        return Weapon(view, RewardLayouts.Strip(ribbon, view.Icon), Labels.Amount);
    }

    public static UiWeaponRewardFinishIn LastWeapon()
    {
        var view = new UiWeaponRewardFinishIn { Caption = Labels.Bright("", 32), Icon = Elements.Icon(64) };
        return Weapon(view, RewardLayouts.Plate(14, view.Icon, view.Caption.Localized(view, "ui_weapon_left")), Labels.Number);
    }

    private static T Recruits<T>(T view, string textKey) where T : UiRecruitsRewardBase => OfferHelp(view, "ui_recruits_join",
        RewardLayouts.Plate(14, view.Icon = Elements.Icon(64), view.Caption = Labels.Bright("", 32),
            HudStyle.Words("").Localized(view, textKey)),
        Gain(UiIcons.Swords, Tone.Reward, view.TextSquadPower = Labels.Number("", 36)));

    /// <param name="createNumber">Creates a number in a colour that is readable on the plate.</param>
    private static T Weapon<T>(T view, Row plate, Func<string, float, Text> createNumber) where T : UiWeaponRewardBase =>
        // The texts say that only trained values grow: the weapon doesn't multiply what the hero's equipment adds.
        OfferHelp(view, "general_take", plate,
            Gain(UiIcons.Swords, Tone.Reward, createNumber("", 30).Localized(view, "ui_weapon_strength"),
                view.TextAttackValue = createNumber("", 36)),
            Gain(UiIcons.Heart, Tone.Danger, createNumber("", 30).Localized(view, "ui_weapon_health"),
                view.TextHealthValue = createNumber("", 36)));

    private static Row Gain(VectorIcon icon, Tone tone, params ReadOnlySpan<UiPart> words) =>
        new Row { Spacing = 10, Alignment = Side.Center }.With(Labels.Icon(icon, 42, tone.Color)).With(words);

    /// <summary>
    /// A single line with an offer at the bottom of the screen. It is low, because the hero may have to fight while it
    /// is visible.
    /// </summary>
    /// <param name="worth">What the help is worth.</param>
    private static T OfferHelp<T>(T view, string answer, Row plate, params ReadOnlySpan<UiPart> worth)
        where T : UiIslandReward
    {
        var buttons = new Row { Spacing = 12, Alignment = Side.Center }.With(
            view.ButtonReward = Elements.RewardButton(Labels.Bright("", 34).Localized(view, answer))
                .Sized(230, RewardLayouts.ButtonHeight),
            view.ButtonTickets = Elements.TicketButton(40, Labels.Number("1", 36)).Sized(150, RewardLayouts.ButtonHeight),
            view.ButtonClose = Buttons.Close().Sized(64, 64));
        view.ButtonCloseBack = view.ButtonClose;
        view.FadeGroup = new FadeGroup();
        view.Body = plate.RectOf();
        view.RootButtons = buttons.Object;
        return view.Stretched().And(view.FadeGroup).With(
            new SafeArea().With(plate.With(worth).With(buttons).Fitting().At(Side.Bottom, 0, 24)
                .And(new ScaledToFit(), new HudArea())));
    }

    private static UiAmmoBombItem RemainingBolt()
    {
        var view = new UiAmmoBombItem
        {
            Animator = new()
            {
                Clips = new()
                {
                    { UiAmmoBombItem.Trigger, Moves.Size(0.35f, new() { { 0, 1 }, { 0.4f, 1.3f }, { 1, 0 } }) },
                },
            },
        };
        var body = Pictures.WithShadow(Bolt, 72);
        var firedBolt = Labels.Icon(Bolt, 72);
        view.Body = body.RectOf();

        // A faded copy of the bolt stays when it was fired.
        firedBolt.ColorOverride = Color.Hex("#8FA6D6");
        firedBolt.Color = Color.White.WithAlpha(0.35f);
        return view.Sized(46, 72).With(firedBolt, body.And(view.Animator));
    }
}
