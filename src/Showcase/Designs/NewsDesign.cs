/*
 * Builds the picture of a news window in one expression: background, light and confetti come
 * first, then a cell with a stall and its badge, a ribbon and a button.
 */
using Content.Theme;
using Engine.Scenes;
using Engine.Ui;

namespace Showcase.Designs;

/// <summary>A new door opens.</summary>
public sealed class NewsDesign : Design
{
    /// <summary>
    /// Each In call carries the English and the German wording, so a change of text has to touch
    /// both.
    /// </summary>
    protected override SceneComponent Make() => new Box().Stretched().With(
        Buttons.Background(0.68f),
        Shines.Light(1500).At(Side.Center, 0, 90),
        Shines.Confetti().At(Side.Center, 0, 90),
        new Image(Tone.Neutral.Cell) { CatchesPointer = false }.Sized(360, 360).At(Side.Center, 0, 110).With(
            Pictures.Thing(Icon("BuildingStall1"), 330).At(Side.Center, 0, 16),
            Badges.Word(Tone.Danger, Labels.Bright(In("New!", "Neu!"), 40)).High(64).At(Side.TopRight, Side.Center, -24, -16)),
        Panels.Ribbon(Tone.Reward, 760, Labels.Bright(In("Shop", "Laden"), 58)).At(Side.Center, 0, -140),
        Buttons.Of(Tone.Buy, Labels.Bright(In("Go on", "Weiter"), 46)).Sized(360, 116).At(Side.Center, 0, -310));
}
