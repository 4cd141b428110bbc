using Game.Goods;
using Game.Tables;
using Game.Ui;

namespace Game.Battle;

/// <summary>Gives the ballista experience after each use, and shows the gain on a sign above it.</summary>
public sealed class BallistaXpGain(
    GameData gameData,
    IBallistaService ballistaService,
    BallistaArms ballistaArms,
    ICurrencyController currencyController,
    ILocalizationProvider localizationProvider)
{
    /// <summary>Delay of the second progress bar, as a fraction of the time that the sign is visible.</summary>
    private const float SliderDelay = 0.3f;

    /// <summary>Adds the experience for one use. Shows the gain on the sign, with an animation of this duration.</summary>
    public void ShowXp(GameEntity entity, float duration)
    {
        var sign = entity.Ballista.Data.UiBallistaLevelView;
        var level = ballistaService.GetLevelByXp(out var neededXp);
        var isMaxed = level >= gameData.ballistaMaxLevel;
        var gain = isMaxed ? 0 : ballistaArms.Row.BallistaXPAdd;
        var xp = ballistaService.GetDifferenceXp();
        if (sign is not null)
            Show(sign, level, isMaxed, xp, gain, neededXp, duration);
        if (gain > 0 && currencyController.GetBallistaXpCurrencyData() is { } experience)
            currencyController.AddCurrency(new CurrencyAmount(experience, gain));
    }

    public static void HideXp(OcBallista ballista) => ballista.UiBallistaLevelView?.ShowWithAnimation(false);

    private void Show(UiBallistaLevelView sign, int level, bool isMaxed, int xp, int gain, int neededXp, float duration)
    {
        sign.ShowWithAnimation(true);
        var isLevelUp = xp + gain >= neededXp;
        sign.ProgressBarMaxLevel.Active = isMaxed;
        sign.ProgressBarXpNextLevelRoot.Active = !isMaxed && isLevelUp;
        sign.ProgressBarXpRoot.Active = !isMaxed && !isLevelUp;

        var levelText = $"{level}";
        sign.TextLevelXp.Value = levelText;
        sign.TextNextLevelXp.Value = levelText;
        sign.TextMaxLevelXp.Value = levelText;
        if (isMaxed || isLevelUp)
            return;

        var caption = localizationProvider.Get(currencyController.GetBallistaXpCurrencyData()?.GetCaptionForLocalize() ?? "");
        sign.TextProgressXp.Value = $"+{gain} {caption}";

        var oldProgress = (float)xp / neededXp;
        var newProgress = (float)(xp + gain) / neededXp;
        sign.SliderAddXp.Value = oldProgress;
        sign.SliderXp.Value = oldProgress;
        Change.Value(oldProgress, newProgress, duration, value => sign.SliderAddXp.Value = value).EndWith(sign);
        Change.Value(oldProgress, newProgress, duration, value => sign.SliderXp.Value = value)
            .Delayed(duration * SliderDelay).EndWith(sign);
    }
}
