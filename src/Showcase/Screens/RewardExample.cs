/*
 * Lays out a reward screen from the parts of the theme, without a presenter or game data; the
 * amounts are fixed texts. The confetti and the stars are fields because Make places them and the
 * step later animates the same objects.
 */
using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Engine.Ui.Layout;
using Showcase.Levels;
using Showcase.Widgets;

namespace Showcase.Screens;

/// <summary>A gain: light, a heading, what was won, and two ways to take it.</summary>
public sealed class RewardExample : UiExhibit
{
    private readonly Burst _confetti = Shines.Confetti();
    /// <summary>
    /// The index is the order in which the stars pop up: left, middle, right. The middle one is
    /// larger, upright and placed 32 units higher.
    /// </summary>
    private readonly Image[] _stars = [Star(150, -14), Star(190, 0), Star(150, 14)];

    public override string Group => "Screens";

    public override float PictureAfter => 0.35f;

    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Again", () =>
        {
            _confetti.Play();
            for (var i = 0; i < _stars.Length; i++)
            {
                // The star shrinks to nothing first, so it grows from zero each time the step
                // runs.
                _stars[i].Transform.LocalScale = default;
                // The delays are 0, 0.25 and 0.5, so the stars appear one after the other and the
                // last has grown by 0.9.
                _stars[i].Transform.ScaleTo(1, 0.4f).Eased(Ease.OutBack).Delayed(i * 0.25f);
            }
        }, 2);
    }

    protected override void Prepare(Scene scene) => new HolmView().Build(scene);

    protected override SceneComponent Make() => new FadeGroup().Stretched().With(
        Buttons.Background(),
        Shines.Light(1500).At(Side.Center, 0, 40),
        _confetti.At(Side.Center, 0, 160),
        _stars[0].At(Side.Center, -190, 340),
        _stars[2].At(Side.Center, 190, 340),
        _stars[1].At(Side.Center, 0, 372),
        Panels.Ribbon(Tone.Reward, 760, Labels.Bright("Castle captured!", 58)).At(Side.Center, 0, 190),
        new Row { Spacing = 34 }.Fitting().At(Side.Center, 0, -10).With(
            Gain(Goods.Coin, "1.2K"), Gain(Goods.Gem, "15"), Gain(Goods.Ticket, "1"), Gain(Goods.Wood, "80")),
        new Row { Spacing = 40 }.Fitting().At(Side.Center, 0, -270).With(
            Buttons.Of(Tone.Buy, Labels.Bright("Claim", 42)).Sized(300, 108),
            Buttons.Of(Tone.Reward, Labels.Sign(Signs.Rest, 54), Labels.Bright("Claim x3", 42)).Sized(360, 108)));

    private static Image Star(float size, float turn)
    {
        var star = Labels.Sign(Signs.Star, size, Tone.Reward.Color);
        star.Outline = 7;
        // The sign is flipped: the left star's -14 becomes 14 and the right star's 14 becomes -14,
        // so the two lean opposite ways.
        star.Transform.LocalEulerAngles = new(0, 0, -turn);
        return star;
    }

    /// <summary>
    /// The icon is 136 wide and the number's box 176, so both fit into the slot of 184.
    /// </summary>
    private static Image Gain(Mesh goods, string amount) => Panels.Slot(184,
        Labels.Icon(Portraits.Of(goods), 136).At(Side.Top, 0, -8),
        Labels.Number(amount, 44).Sized(176, 54).At(Side.Bottom, 0, 4));
}
