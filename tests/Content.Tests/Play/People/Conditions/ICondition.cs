namespace Content.Tests.Play.Conditions;

/// <summary>Something that a player waits for. Its text says what is there instead.</summary>
public interface ICondition
{
    bool Satisfied();
}

/// <summary>Holds when there is nothing the matter.</summary>
public abstract class Condition : ICondition
{
    public bool Satisfied() => Matter() is null;

    public override string ToString() => Matter() ?? "all is well by now";

    protected abstract string? Matter();
}
