using Zindle.Animator;

namespace Content.Tests.Play.Conditions;

/// <summary>Satisfied when a component of a named object has the expected value.</summary>
/// <param name="kind">Kind of the object, for failure messages.</param>
/// <param name="expects">Text before the expected value in failure messages.</param>
/// <param name="fits">Decides whether a value matches. If null, it has to be equal to the expected one.</param>
public abstract class ValueCondition<TComponent, T>(
    string kind,
    string expects,
    string objectName,
    T param,
    Func<TComponent, object> read,
    Predicate<object>? fits = null) : FaultlessCondition<T>(objectName, param) where TComponent : class
{
    protected override string Fault()
    {
        if (Stage.FindObject(ObjectName) is not { } found)
            return $"{kind} object {ObjectName} does not exist";
        if ((found.Transform as TComponent ?? found.Get<TComponent>()) is not { } component)
            return $"{kind} object {ObjectName} has no {typeof(TComponent).Name} attached";

        var actual = read(component);
        return fits?.Invoke(actual) ?? actual.Equals(Param)
            ? ""
            : FormattableString.Invariant($"{kind} {ObjectName}\n {expects}: {Param},\n actual: {actual}");
    }
}

public sealed class ToggleValueAppeared(string name, bool value) : ValueCondition<Toggle, bool>(
    "Toggle", "value expected", name, value, static toggle => toggle.IsOn);

public sealed class AssertSliderValue(string name, float value) : ValueCondition<Slider, float>(
    "Slider", "value expected", name, value, static slider => slider.Value, actual => AreNearlyEqual(value, (float)actual))
{
    private static bool AreNearlyEqual(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}

public sealed class ObjectAnimationPlaying(string name, string clip) : ValueCondition<ZindleAnimator, string>(
    "Animation", "clip expected", name, clip, static animator =>
        animator.CurrentClipElapsedTimeS < animator.GetClipDuration(animator.CurrentClipKey) ? animator.CurrentClipKey : "");

/// <summary>The interval is in degrees and includes both ends.</summary>
public sealed class ObjectRotationZCondition(string name, Interval interval) : ValueCondition<Transform, Interval>(
    "Object", "z expected inside", name, interval, static transform => transform.EulerAngles.Z,
    actual => interval.Origin <= (float)actual && (float)actual <= interval.End);

public readonly record struct Interval(float Origin, float End)
{
    public override string ToString() => FormattableString.Invariant($"Origin: {Origin}, End: {End}");
}

/// <param name="name">Name of the text. If empty, any visible text matches.</param>
public sealed class LabelTextAppeared(string name, string text) : ValueCondition<Text, string>(
    "Label", "text expected", name, text, static label => label.Value)
{
    protected override string Fault()
    {
        if (ObjectName.Length > 0)
            return base.Fault();

        var texts = Stage.FindAll<Text>().Select(static text => text.Value).Where(static value => value.Length > 0).Distinct();
        return texts.Contains(Param) ? "" : $"'{Param}' can't be read, but {string.Join(" | ", texts)}";
    }
}
