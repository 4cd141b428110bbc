namespace Content.Tests.Play.Conditions;

/// <param name="text">The predicate as it stands in the test.</param>
public sealed class BoolCondition(Func<bool> predicate, string text) : Condition
{
    protected override string? Matter() => predicate() ? null : $"not yet {text.Replace("() => ", "")}";
}
