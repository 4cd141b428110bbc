/*
 * Fills one of three alternative displays for a battle's experience: maximum level, next level
 * reached, or progress within the level. Show only switches a display on, so Hide has to run
 * before another Show, or two could be visible together.
 */
using Game.Tables;
using Game.World;
using static Game.UiViews.UiBattleResultBase;

namespace Game.UiViews;

/// <summary>Shows the experience gained in a battle, on the progress bar of the player's level.</summary>
internal sealed class BattleExperience(UiBattleResultBase view, IPlayerService playerService, GameData gameData)
{
    public void Hide()
    {
        view.ProgressBarMaxLevel.Active = false;
        view.ProgressBarXpNextLevelRoot.Active = false;
        view.ProgressBarXpRoot.Active = false;
    }

    /// <param name="gainedXp">Experience from the battle. It isn't added to the player's yet.</param>
    public void Show(long gainedXp)
    {
        var level = playerService.GetLevelByXp(out var levelSize);
        var previousXp = playerService.GetDifferenceXp();
        if (level >= gameData.playerMaxLevel)
        {
            view.ProgressBarMaxLevel.Active = true;
            view.TextMaxLevelXp.Value = $"{level}";
            return;
        }

        // The cast keeps the fraction, which integer division would lose: 150 of 200 gives 0.75.
        var previousFill = (float)previousXp / levelSize;
        view.SliderAddXp.Fill = previousFill;
        view.SliderXp.Fill = previousFill;
        // Reaching the size exactly counts as a new level: with 150 of 200, a gain of 50 ends
        // here, while 30 moves the bars to 0.9.
        if (previousXp + gainedXp >= levelSize)
        {
            view.ProgressBarXpNextLevelRoot.Active = true;
            view.TextNextLevelXp.Value = $"{level}";
            return;
        }

        view.ProgressBarXpRoot.Active = true;
        view.TextLevelXp.Value = $"{level}";
        view.TextProgressXp.Value = $"+{gainedXp}";

        var newFill = (float)(previousXp + gainedXp) / levelSize;
        view.SliderAddXp.FillTo(newFill, SliderAnimationDuration).Delayed(ShowXpDelay).Unscaled().EndWith(view);
        // Starts later than the other bar, so the gain is visible ahead of it.
        view.SliderXp.FillTo(newFill, SliderAnimationDuration).Delayed(ShowXpDelay + ShowSliderDelay).Unscaled().EndWith(view);
    }
}
