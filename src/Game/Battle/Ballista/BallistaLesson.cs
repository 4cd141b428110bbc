/*
 * Adds the experience for one use of a ballista and animates the gain on its sign. ShowXp reads
 * level, bound and experience first, passes them to Show, and only then adds the currency, because
 * BallistaService reacts to a change of that currency by raising the level, which would alter
 * these numbers. Without a sign, the experience is still added.
 */
using Game.Goods;
using Game.Tables;
using Game.Ui;

namespace Game.Battle;

/// <summary>Every use teaches the ballista something, and a sign over it says how much.</summary>
public sealed class BallistaLesson(GameData gameData, IBallistaService ballistaService, BallistaArms arms,
    ICurrencyController currencyController, ILocalizationProvider localizationProvider)
{
    /// <summary>Of the time that the sign is shown.</summary>
    private const float SliderDelay = 0.3f;

    public void ShowXp(GameEntity entity, float duration)
    {
        var sign = entity.Ballista.Data.UiBallistaLevelView;
        var level = ballistaService.GetLevelByXp(out var bound);
        var isTaught = level >= gameData.ballistaMaxLevel;
        // At the maximum level the gain is 0, which also skips the currency below.
        var gain = isTaught ? 0 : arms.Row.BallistaXPAdd;
        var known = ballistaService.GetDifferenceXp();
        if (sign is not null)
            Show(sign, level, isTaught, known, gain, bound, duration);
        if (gain > 0 && currencyController.GetBallistaXpCurrencyData() is { } experience)
            currencyController.AddCurrency(new CurrencyAmount(experience, gain));
    }

    public static void HideXp(OcBallista ballista) => ballista.UiBallistaLevelView?.ShowWithAnimation(false);

    private void Show(UiBallistaLevelView sign, int level, bool isTaught, int known, int gain, int bound, float duration)
    {
        sign.ShowWithAnimation(true);
        // Reaching the bound exactly is enough, as in GetLevelByXp: 20 known and 10 gained meet a
        // bound of 30.
        var isEnough = known + gain >= bound;
        sign.ProgressBarMaxLevel.Active = isTaught;
        sign.ProgressBarXpNextLevelRoot.Active = !isTaught && isEnough;
        sign.ProgressBarXpRoot.Active = !isTaught && !isEnough;
        sign.TextMaxLevelXp.Value = sign.TextNextLevelXp.Value = sign.TextLevelXp.Value = $"{level}";
        if (isTaught || isEnough)
            return;
        var caption = localizationProvider.Get(currencyController.GetBallistaXpCurrencyData()?.GetCaptionForLocalize() ?? "");
        sign.TextProgressXp.Value = $"+{gain} {caption}";
        // The casts keep the fractions, which integer division would cut off: 20 known, 10 gained
        // and a bound of 50 give 0.4 and 0.6.
        var (before, after) = ((float)known / bound, (float)(known + gain) / bound);
        sign.SliderXp.Value = sign.SliderAddXp.Value = before;
        Change.Value(before, after, duration, value => sign.SliderAddXp.Value = value).EndWith(sign);
        // Follows the other bar over the same range: with a duration of 2, the delay is 0.6.
        Change.Value(before, after, duration, value => sign.SliderXp.Value = value).Delayed(duration * SliderDelay).EndWith(sign);
    }
}
