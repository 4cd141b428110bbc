using Game.Ui;

namespace Game.Upgrades;

/// <summary>Base class of all types of technologies. Contains helpers for their descriptions.</summary>
public abstract class AUpgradeBase(string sequenceType, IUpgradeTechnologiesSequenceController research)
    : ITechnologiesUpgrade
{
    public const float TWEENER_DURATION_DEFAULT = 0.7f;
    public const float TWEENER_DURATION_MIN = 0.5f;

    /// <summary>Maximum difference between two values for the short counting animation.</summary>
    private const int MaxShortDifference = 3;

    private const string CountColor = "FFD38A";

    /// <summary>Shown after a number that doesn't change, so that the number keeps its position.</summary>
    private const string ChangePlaceholder = "      ";

    public string SequenceType { get; } = sequenceType;

    protected IUpgradeTechnologiesSequenceController Research { get; } = research;

    public virtual bool CanActivate(string sequenceId) => true;

    public virtual bool CheckAdditionComplete(string sequenceId, out bool result)
    {
        result = false;
        return false;
    }

    public virtual string GetTemplateValue(TechnoSequencesData sequenceData, string sequenceId, string template) =>
        template;

    public virtual Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template) => null;

    public virtual void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects)
    {
    }

    protected static string Fill(string template, string value) =>
        template.Replace("{0}", value, StringComparison.Ordinal);

    protected static int GetTemplatePercent(float baseValue, float applyValue, float applyValueUpgrade) =>
        (int)MathF.Ceiling((applyValue + applyValueUpgrade) * 100 / baseValue);

    protected static float GetTweenerDuration(int startValue, int endValue) =>
        Math.Abs(endValue - startValue) <= MaxShortDifference ? TWEENER_DURATION_MIN : TWEENER_DURATION_DEFAULT;

    /// <summary>Fills in the current value, in percent of the base value, and what the next level adds.</summary>
    /// <param name="applyValue">What the learned levels add to the base value.</param>
    /// <param name="applyValueUpgrade">What the next level adds.</param>
    protected string FillPercent(string template, string sequenceId, float baseValue, float applyValue,
        float applyValueUpgrade)
    {
        var currentPercent = GetTemplatePercent(baseValue, applyValue, 0);
        var nextPercent = GetTemplatePercent(baseValue, applyValue, applyValueUpgrade);
        var change = (nextPercent - currentPercent).ToFormatPercentPlus(GetTemplateColor(sequenceId));
        return Fill(template,
            $"<nobr><size=25><color=#{CountColor}>{100 + currentPercent}%</color></size> {change}</nobr>");
    }

    protected string? GetTemplateColor(string sequenceId) => Research.GetTechnoUnlockOrderData(sequenceId)?.Color;

    /// <summary>Returns the level after the one that is offered.</summary>
    protected NextUpgrade GetNextData(string sequenceId, bool parseValueY)
    {
        var record = Research.GetOrCreateUpgradeSequenceDto(sequenceId);
        if (Research.IsDone(record))
            return new NextUpgrade(Value: 0, Level: 0, IsMissing: true);

        var level = record.level + 1;
        var row = Research.GetTechnologiesDataProvider().GetTechnoSequencesDataById(sequenceId, level);
        return new NextUpgrade(parseValueY ? row.GetIntParseValueY() : row.GetIntParseValueX(), level,
            Research.IsPenultimate(record));
    }

    /// <summary>Counts from the current value to that of the next level.</summary>
    protected Tween GetTweenerPlus(int baseValue, int applyValue, int applyValueUpgrade, string sequenceId,
        string template, Text text, NextUpgrade next)
    {
        var start = baseValue + applyValue;
        return GetTweenerPlusStartAndEndValues(start, start + applyValueUpgrade, sequenceId, template, text, next);
    }

    protected Tween GetTweenerPlusStartAndEndValues(int startValue, int endValue, string sequenceId, string template,
        Text text, NextUpgrade next)
    {
        var color = GetTemplateColor(sequenceId);
        return CreateCountingTween(text, template, startValue, endValue, GetTweenerDuration(startValue, endValue), next,
            change => change.ToFormatPlus(color));
    }

    /// <summary>Counts down to the reduced value, or shows zero if that would be negative.</summary>
    protected Tween GetTweenerMinus(int baseValue, int applyValue, int applyValueUpgrade, string sequenceId,
        string template, Text text, NextUpgrade next)
    {
        var start = baseValue - applyValue;
        var end = start - applyValueUpgrade;
        if (end < 0)
        {
            start = 0;
            end = 0;
        }

        var color = GetTemplateColor(sequenceId);
        return CreateCountingTween(text, template, start, end, TWEENER_DURATION_DEFAULT, next,
            change => change.ToFormatMinus(color));
    }

    private static Tween CreateCountingTween(Text text, string template, int start, int end, float seconds, NextUpgrade next,
        Func<int, string> formatChange)
    {
        Show(start, Math.Abs(end - start));
        return Change.Value(start, end, seconds, number => Show((int)number, GetChange(number))).Eased(Ease.Linear)
            .EndWith(text).Paused();

        // The number includes the bought level by now, so the change of the level after it is shown.
        int? GetChange(float number)
        {
            if (next.Level != 0)
                return next.IsMissing ? null : next.Value;

            var remainingChange = (int)MathF.Round(MathF.Abs(end - number), MidpointRounding.ToEven);
            return remainingChange < 1 ? null : remainingChange;
        }

        void Show(int number, int? change)
        {
            var coloredNumber = $"<color=#{CountColor}>{number.ToFormatNumber()}</color>";
            text.Value = Fill(template, change is null
                ? $"<size=25>{coloredNumber}</size>{ChangePlaceholder}"
                : $"<nobr><size=25>{coloredNumber} {formatChange(change.Value)}</size></nobr>");
        }
    }
}

/// <summary>The level after the one that is offered.</summary>
/// <param name="Value">Number that is shown for it. Usually what it adds.</param>
/// <param name="Level">0 if the technology is done.</param>
/// <param name="IsMissing">Whether there is no such level, since the offered one is the last.</param>
public readonly record struct NextUpgrade(int Value, int Level, bool IsMissing);
