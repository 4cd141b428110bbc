using Game.Tables;
using Game.World;
using static Game.UiViews.UiBattleResultBase;

namespace Game.UiViews;

/// <summary>Shows the experience gained in a battle, on the progress bar of the player's level.</summary>
internal sealed class BattleExperience(UiBattleResultBase view, IPlayerService playerService, GameData gameData)
{
    public void Hide() =>
        view.ProgressBarXpRoot.Active = view.ProgressBarXpNextLevelRoot.Active = view.ProgressBarMaxLevel.Active = false;

    /// <param name="gained">Experience from the battle. It isn't added to the player's yet.</param>
    public void Show(long gained)
    {
        var level = playerService.GetLevelByXp(out var levelSize);
        var previousXp = playerService.GetDifferenceXp();
        if (level >= gameData.playerMaxLevel)
        {
            view.ProgressBarMaxLevel.Active = true;
            view.TextMaxLevelXp.Value = $"{level}";
            return;
        }

        view.SliderXp.Fill = view.SliderAddXp.Fill = (float)previousXp / levelSize;
        if (previousXp + gained >= levelSize)
        {
            view.ProgressBarXpNextLevelRoot.Active = true;
            view.TextNextLevelXp.Value = $"{level}";
            return;
        }

        view.ProgressBarXpRoot.Active = true;
        view.TextLevelXp.Value = $"{level}";
        view.TextProgressXp.Value = $"+{gained}";
        var after = (float)(previousXp + gained) / levelSize;
        view.SliderAddXp.FillTo(after, SliderAnimationDuration).Delayed(ShowXpDelay).Unscaled().EndWith(view);
        view.SliderXp.FillTo(after, SliderAnimationDuration).Delayed(ShowXpDelay + ShowSliderDelay).Unscaled().EndWith(view);
    }
}
