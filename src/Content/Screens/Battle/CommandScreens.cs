using Content.Models;
using Content.Outposts;
using Content.Theme;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Ui;
using Game.UiViews;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>What islands offer to the hero beside his sword: a ballista, recruits, a better weapon.</summary>
internal static class CommandScreens
{
    public static ModelPicture Bolt => Portraits.Of(SiegeBallista.Bolt, new(-48, 90, 0));

    /// <summary>In the corner: below the middle stand those who wait for the end of the bombardment.</summary>
    public static UiBallistaView Ballista()
    {
        var view = new UiBallistaView
        {
            CollectionAmmoBombItem = new() { CollectionTemplate = new("Bolt", static () => BoltLeft().Object) },
            ButtonAttackUiView = new UiViewCanvasGroup { FadeGroup = new FadeGroup() },
        };
        var button = view.ButtonAttackUiView;
        var bolts = new Row().And(view.CollectionAmmoBombItem);
        view.AmmoRoot = bolts.Object;
        return view.Stretched().With(new SafeArea().With(
            button.Sized(400, 88).At(Side.BottomRight, -Glass.Edge, Glass.Edge).And(button.FadeGroup).With(
                button.Body = (view.ButtonAttack = Buttons.Of(Tone.Danger, Labels.Sign(Signs.Swords, 54),
                    view.TextButtonAttack = Labels.Bright("", 36).Says(view, "ui_ballista_fire"), bolts).AsAnswer().Alive())
                    .Stretched().RectOf())));
    }

    public static UiRecruitsReward Recruits() => Recruits(new UiRecruitsReward(), isBeside: true);

    public static UiRecruitsRewardFinishIn LastRecruits() => Recruits(new UiRecruitsRewardFinishIn(), isBeside: false);

    public static UiWeaponReward Weapon() => Weapon(new UiWeaponReward(), isBeside: true);

    public static UiWeaponRewardFinishIn LastWeapon() => Weapon(new UiWeaponRewardFinishIn(), isBeside: false);

    private static UiAmmoBombItem BoltLeft()
    {
        var view = new UiAmmoBombItem
        {
            Animator = new ZindleAnimator
            {
                Clips = new ZindleAnimatorClips
                {
                    {
                        "use", new ZindleAnimationClip
                        {
                            Duration = 0.35f,
                            Nodes = { new ScaleXYZNode { CurveOverall = new() { { 0, 1 }, { 0.4f, 1.3f }, { 1, 0 } } } },
                        }
                    },
                },
            },
        };
        var (body, used) = (Pictures.Thing(Bolt, 72), Labels.Icon(Bolt, 72));
        view.Body = body.RectOf();
        // What is left of a bolt that has flown.
        (used.Wash, used.Color) = (Color.Hex("#8FA6D6"), Color.White.WithAlpha(0.35f));
        return view.Sized(46, 72).With(used, body.And(view.Animator));
    }

    private static T Recruits<T>(T view, bool isBeside) where T : UiRecruitsRewardBase =>
        RewardScreens.Find(view, "ui_recruits_join", isBeside,
            Labels.Bright("", 32).Says(view, "ui_recruits_plea"),
            new Row { Spacing = 8, Alignment = Side.Center }.With(
                Labels.Sign(Signs.Swords, 42, Tone.Reward.Color), view.TextSquadPower = Labels.Number("", 36)));

    private static T Weapon<T>(T view, bool isBeside) where T : UiWeaponRewardBase
    {
        var offer = RewardScreens.Find(view, "ui_weapon_draw", isBeside,
            Labels.Bright("", 32).Says(view, "ui_weapon_story"),
            new Row { Spacing = 26, Alignment = Side.Center }.With(
                Gain("upgrade_caption_Damage", view.TextAttackValue = Labels.Number("", 30)),
                Gain("upgrade_caption_Health", view.TextHealthValue = Labels.Number("", 30))));
        view.Caption.Says(view, "ui_weapon_offer");
        view.Icon.Picture = Sword;
        return offer;

        Row Gain(string name, Text value) => new Row { Spacing = 4, Alignment = Side.Center }.With(
            Labels.Bright("", 28).Says(view, name), Labels.Number(" +", 30), value);
    }

    private static ModelPicture Sword =>
        field ??= new ModelPicture(static () => Pictures.Put(Gear.Sword[0]), 512, 512) { Yaw = 30, Pitch = 10 };
}
