/*
 * Lays out a barracks window: a picture of the squad on top, and a row with the two upgrade
 * buttons below. Stage composes the 3D scene of ground, five guards and two flags, renders it as
 * one image and puts stars and the squad's strength over it. All numbers and texts are fixed
 * samples, so nothing here reads game data.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Showcase.Designs;

/// <summary>The squad of a barracks, and what the next level costs.</summary>
public sealed class BarracksDesign : Design
{
    /// <summary>
    /// The stage keeps 146 free at the bottom for the button row, which is 120 high, so 26 remain
    /// between them. Change both values together.
    /// </summary>
    protected override SceneComponent Make() => new Box().Stretched().With(
        Buttons.Background(),
        Purse,
        Windows.Of(1180, 872, Labels.Bright(In("Knights", "Ritter"), 50), Buttons.Close(),
            Stage().Stretched(new Margins(0, 0, 0, 146)),
            new Row { Spacing = 24, Alignment = Side.Center }.Along(Side.Bottom, 120).With(
                Buttons.Of(Tone.Buy, Labels.Sign(Signs.ArrowUp, 60), Labels.Icon(Coin, 72), Labels.Number("2.4K", 54)).Sized(520, 120),
                Buttons.Of(Tone.Reward, Labels.Sign(Signs.Play, 60), Labels.Sign(Signs.ArrowUp, 50)).Sized(260, 120))).At(Side.Center, 0, -38));

    private static Image Stage()
    {
        var holm = Pictures.Put(Stages.Holm(2.7f));
        // Widens the ground along x only, so that the outer guards at 2.3 and the flags at 3.05
        // find room without the ground getting deeper.
        holm.Transform.LocalScale = new System.Numerics.Vector3(1.32f, 1, 1);
        var people = new List<SceneObject> { holm };
        // Left and right mirror each other: x and the turn change sign, while z is equal. The
        // further a guard stands from the middle, the lower z gets, from 1.3 to -0.5, which forms
        // a wedge.
        foreach (var (x, z, turn) in new[] { (0f, 1.3f, 0f), (-1.2f, 0.5f, 6f), (1.2f, 0.5f, -6f), (-2.3f, -0.5f, 12f), (2.3f, -0.5f, -12f) })
            people.Add(Stand(Figures.Guard, lift: 30).Put(x, 0, z, turn));
        foreach (var x in new[] { -3.05f, 3.05f })
            people.Add(Pictures.Put(Stages.CapturedFlag, x, 0, 0.1f, size: 0.5f));
        var squad = Pictures.Group(1080, 600, 0, 15, [.. people]);
        // The picture ignores the pointer, as it is only there to be looked at. Stars and strength
        // follow it so that they are laid over the squad.
        return Stages.Sky(
            new Image(squad) { CatchesPointer = false }.Sized(1000, 560).At(Side.Center, 0, 8),
            new Row { Spacing = 22, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, 20).With(
                Stars(3),
                new Box().Sized(270, 78).With(
                    Panels.Shade().Stretched(),
                    Labels.Sign(Signs.Swords, 76, Tone.Reward.Color).At(Side.Left, Side.Center, 44, 0),
                    Labels.Number("1,840", 48).Stretched(new Margins(76, 18, 0, 0)))));
    }

    /// <summary>
    /// A count of 0 gives an empty row.
    /// </summary>
    private static Row Stars(int count)
    {
        var row = new Row { Spacing = 2, Alignment = Side.Center }.Fitting();
        for (var i = 0; i < count; i++)
            row.With(Pictures.Thing(Portraits.Of(Goods.StarBadge), 84));
        return row;
    }
}
