using Game.Tables;
using Game.World;
using static Game.UiViews.UiBattleResultBase;

namespace Game.UiViews;

/// <summary>Shows how far a battle brings the player within his level.</summary>
internal sealed class BattleExperience(UiBattleResultBase view, IPlayerService playerService, GameData gameData)
{
    public void Hide() =>
        view.ProgressBarXpRoot.Active = view.ProgressBarXpNextLevelRoot.Active = view.ProgressBarMaxLevel.Active = false;

    /// <param name="gained">It is counted only when the player takes his reward.</param>
    public void Show(long gained)
    {
        var level = playerService.GetLevelByXp(out var bound);
        var before = playerService.GetDifferenceXp();
        if (level >= gameData.playerMaxLevel)
        {
            view.ProgressBarMaxLevel.Active = true;
            view.TextMaxLevelXp.Value = $"{level}";
            return;
        }

        // Not every battle teaches him something.
        if (gained == 0)
            return;
        view.SliderXp.Fill = view.SliderAddXp.Fill = (float)before / bound;
        if (before + gained >= bound)
        {
            view.ProgressBarXpNextLevelRoot.Active = true;
            view.TextNextLevelXp.Value = $"{level}";
            return;
        }

        view.ProgressBarXpRoot.Active = true;
        (view.TextLevelXp.Value, view.TextProgressXp.Value) = ($"{level}", $"+{gained}");
        var after = (float)(before + gained) / bound;
        view.SliderAddXp.FillTo(after, SliderAnimationDuration).Delayed(ShowXpDelay).Unscaled().EndWith(view);
        view.SliderXp.FillTo(after, SliderAnimationDuration).Delayed(ShowXpDelay + ShowSliderDelay).Unscaled().EndWith(view);
    }
}
