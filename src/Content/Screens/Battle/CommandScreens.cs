/*
 * Builds the views shown when an island helps the hero: a fire button holding the ballista's
 * bolts, and a low line of words for each offer. Offers that need only a sign and a text go
 * through Told, which makes a plate of them. Told and Weapon both end in About, which sets the
 * FadeGroup and Body of the view and anchors the words at the bottom. Each call returns a new
 * view, but the sword picture is created once and shared.
 */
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
        // This one row carries the bolt collection, serves as AmmoRoot and lies inside the fire
        // button, so the bolts move and fade with the button.
        var bolts = new Row().And(view.CollectionAmmoBombItem);
        view.AmmoRoot = bolts.Object;
        return view.Stretched().With(new SafeArea().With(
            button.Sized(400, 88).At(Side.BottomRight, -Glass.Edge, Glass.Edge).And(button.FadeGroup).With(
                button.Body = (view.ButtonAttack = Buttons.Of(Tone.Danger, Labels.Sign(Signs.Swords, 54),
                    view.TextButtonAttack = Labels.Bright("", 36).Says(view, "ui_ballista_fire"), bolts).AsAnswer().Alive())
                    .Stretched().RectOf())));
    }

    public static UiRecruitsReward Recruits() => Told(new UiRecruitsReward(), Signs.People, "ui_recruits_joined");

    public static UiRecruitsRewardFinishIn LastRecruits() =>
        Told(new UiRecruitsRewardFinishIn(), Signs.People, "ui_recruits_plea");

    /// <summary>Like all that he finds: flat and low, and above it he holds it up.</summary>
    public static UiWeaponReward Weapon()
    {
        var (view, sword) = (new UiWeaponReward(), Pieces.Icon(96));
        sword.Picture = Sword;
        // The salute is added before About adds the strip, so it comes first among the view's
        // children. HeldUp gets the same icon object that lies in the strip.
        return About(view.With(Shines.Salute()), Feasts.Strip(
            Panels.Ribbon(Tone.Reward, Feasts.Title(34).Says(view, "ui_weapon_drawn")), sword)).And(new HeldUp(sword.Object));
    }

    public static UiWeaponRewardFinishIn LastWeapon() => Told(new UiWeaponRewardFinishIn(), Signs.Sword, "ui_weapon_left");

    private static T Told<T>(T view, Sign sign, string words) where T : UiViewCanvasGroup => About(view,
        Feasts.Plate(14, Labels.Sign(sign, 50, Tone.Reward.Color), Labels.Bright("", 32).Says(view, words)));

    /// <summary>
    /// Returns the concrete type, so that callers can keep chaining. Body is only the plate or
    /// strip, while the FadeGroup covers the whole stretched view.
    /// </summary>
    private static T About<T>(T view, Row words) where T : UiViewCanvasGroup
    {
        (view.FadeGroup, view.Body) = (new FadeGroup(), words.RectOf());
        return view.Stretched().And(view.FadeGroup).With(
            new SafeArea().With(words.Fitting().At(Side.Bottom, 0, 24).And(new WithinPicture())));
    }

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
        // The faded copy is added first and lies beneath the body. Only the body has the animator:
        // "use" swells it from 1 to 1.3, then shrinks it to 0, which uncovers the copy.
        return view.Sized(46, 72).With(used, body.And(view.Animator));
    }

    private static ModelPicture Sword =>
        field ??= new ModelPicture(static () => Pictures.Put(Gear.Sword[Gear.Sword.Last]), 512, 512) { Yaw = 30, Pitch = 10 };
}
