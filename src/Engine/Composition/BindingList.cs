namespace Engine.Composition;

/// <summary>A container's bindings, in their order and by what they are found by.</summary>
internal sealed class BindingList : IEnumerable<Binding>
{
    private readonly List<Binding> _bindings = [];
    private readonly Dictionary<Type, List<Binding>> _byContract = [];
    private int _entered;

    public int Count => _bindings.Count;

    public Binding this[int index] => _bindings[index];

    public IEnumerator<Binding> GetEnumerator() => _bindings.GetEnumerator();

    System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();

    public Binding Add(Binding binding)
    {
        binding.Index = _bindings.Count;
        _bindings.Add(binding);
        return binding;
    }

    /// <summary>The binding that serves this consumer, and another that would as well as it.</summary>
    public (Binding? Chosen, Binding? Rival) Choose(Type type, object? id, Type? consumer)
    {
        Binding? chosen = null;
        Binding? rival = null;
        foreach (var binding in All(type, id, consumer))
        {
            // One that was made for this consumer goes before those for everybody.
            if (chosen is null || (chosen.Consumer is null && binding.Consumer is not null))
                (chosen, rival) = (binding, null);
            else if ((chosen.Consumer is null) == (binding.Consumer is null))
                rival ??= binding;
        }

        return (chosen, rival);
    }

    public IEnumerable<Binding> All(Type type, object? id, Type? consumer)
    {
        EnterNew();
        if (!_byContract.TryGetValue(type, out var bound))
            yield break;
        // Making one may add others.
        for (var i = 0; i < bound.Count; i++)
        {
            if (Equals(bound[i].Id, id) && (bound[i].Consumer is null || bound[i].Consumer == consumer))
                yield return bound[i];
        }
    }

    private void EnterNew()
    {
        // Late, since the words that follow Bind() may still change what a binding is found by.
        for (; _entered < _bindings.Count; _entered++)
        {
            foreach (var contract in _bindings[_entered].Contracts)
            {
                if (!_byContract.TryGetValue(contract, out var list))
                    _byContract.Add(contract, list = []);
                list.Add(_bindings[_entered]);
            }
        }
    }
}
