/*
 * Checks the entities of one context against a predicate and a count, both of which accept
 * everything until set. The setters return the same instance for chaining, and Build turns it into
 * a step that polls Satisfied or checks once. Satisfied also stores the reason that ToString
 * reports, so the text is only current after a check.
 */
using System.Collections;

namespace Content.Tests.Play.Conditions;

/// <summary>Satisfied when a context has the expected number of entities and each of them matches.</summary>
public sealed class EntityMatch<TEntity>(string conditionName) : ICondition where TEntity : Entity<TEntity>
{
    private string _notMatchCase = "";
    private Predicate<int> _countCondition = static _ => true;
    private Predicate<TEntity> _entityMatchCondition = static _ => true;
    private double _timeoutS = 2;

    public bool Satisfied()
    {
        // A missing context throws at once instead of counting as unsatisfied, so waiting doesn't
        // hide it.
        var entities = Contexts.SharedInstance.AllContexts.OfType<Context<TEntity>>().FirstOrDefault()?.GetEntities()
            ?? throw new InvalidOperationException($"[EntityMatch] Cannot find context for entity {typeof(TEntity).Name}");
        // TrueForAll is true for an empty array, so without SetCount a context with no entities
        // satisfies the condition.
        if (!Array.TrueForAll(entities, _entityMatchCondition))
            _notMatchCase = "Unexpected entity match case";
        else if (!_countCondition(entities.Length))
            _notMatchCase = $"Unexpected count case, actual count: {entities.Length}";
        else
            _notMatchCase = "";
        return _notMatchCase.Length == 0;
    }

    public override string ToString() => $"EntityMatch({conditionName} : {_notMatchCase})";

    public EntityMatch<TEntity> SetCount(int count) => SetCount(actual => actual == count);

    public EntityMatch<TEntity> SetCount(Predicate<int> predicate)
    {
        _countCondition = predicate;
        return this;
    }

    public EntityMatch<TEntity> SetEntityMatch(Predicate<TEntity> predicate)
    {
        _entityMatchCondition = predicate;
        return this;
    }

    public EntityMatch<TEntity> SetTimeout(double seconds)
    {
        _timeoutS = seconds;
        return this;
    }

    /// <returns>A step that waits, or with a timeout of 0 only checks once.</returns>
    public IEnumerable Build() => _timeoutS > 0 ? new WaitCondition(this, _timeoutS) : Check();

    /// <summary>
    /// As an iterator, this runs when the step is enumerated, not when Build is called.
    /// </summary>
    private IEnumerable Check()
    {
        if (!Satisfied())
            throw new TimeoutException($"[EntityMatchCase] Failed: {this}");

        yield break;
    }
}
