/*
 * Builds the sign for a ballista's level and experience. Level fills one view with three groups
 * that cover the same area: the progress, the next level and the highest level. Each group's
 * object is stored as a root, so that it can be switched as a whole.
 */
using Content.Theme;
using Game.Battle;

namespace Content.Screens;

/// <summary>The experience that a ballista has gained from a battle, above the ballista.</summary>
internal static class BallistaSigns
{
    private const float Height = 4.4f;

    public static UiBallistaLevelView Level()
    {
        var view = new UiBallistaLevelView();
        var board = WorldSigns.Mark(Height);
        view.SliderAddXp = Bars.Progress(Tone.Reward, 420, 64);
        view.SliderXp = Bars.Progress(Tone.Buy, 420, 64);
        view.TextProgressXp = Labels.Number("", 56).Sized(620, 80).At(Side.Top);
        view.TextLevelXp = LevelNumber();
        view.TextNextLevelXp = LevelNumber();
        view.TextMaxLevelXp = LevelNumber();

        // Both bars have the same size and place, and SliderXp is in front. With the bars at 60%
        // and 40%, the gain shows as the stretch between them.
        var progress = new Box().Stretched().With(view.SliderAddXp.At(Side.Center, 40, 0), view.SliderXp.At(Side.Center, 40, 0),
            view.TextProgressXp, view.TextLevelXp.At(Side.Left, 80, 0));
        view.ProgressBarXpRoot = progress.Object;

        var nextLevel = LevelBeside(UiIcons.ArrowUp, Tone.Buy, view.TextNextLevelXp);
        view.ProgressBarXpNextLevelRoot = nextLevel.Object;

        var maxLevel = LevelBeside(UiIcons.Star, Tone.Reward, view.TextMaxLevelXp);
        view.ProgressBarMaxLevel = maxLevel.Object;

        board.With(view.Sized(700, 240).And(Motions.Pop()).With(progress, nextLevel, maxLevel));
        return view;

        // The number spans -110 to 30 and the icon 35 to 145, so a wider number would touch the
        // icon.
        static Box LevelBeside(VectorIcon icon, Tone tone, Text level) => new Box().Stretched().With(
            Labels.Icon(icon, 110, tone.Light).At(Side.Center, 90, 0), level.At(Side.Center, -40, 0));

        static Text LevelNumber() => Labels.Number("", 96).Sized(140, 120);
    }
}
