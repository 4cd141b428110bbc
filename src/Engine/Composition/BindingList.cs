namespace Engine.Composition;

/// <summary>The bindings of a container, in their order and by the types that they can be requested by.</summary>
internal sealed class BindingList : IEnumerable<Binding>
{
    private readonly List<Binding> _bindings = [];
    private readonly Dictionary<Type, List<Binding>> _byContract = [];
    private int _registeredCount;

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

    /// <summary>The binding for this consumer, and another one that would fit as well, if any.</summary>
    public (Binding? Chosen, Binding? Other) Choose(Type type, object? id, Type? consumer)
    {
        Binding? chosen = null;
        Binding? other = null;
        foreach (var binding in All(type, id, consumer))
        {
            // A binding for this consumer takes precedence over general ones.
            if (chosen is null || (chosen.Consumer is null && binding.Consumer is not null))
            {
                chosen = binding;
                other = null;
            }
            else if (chosen.Consumer == binding.Consumer)
            {
                other ??= binding;
            }
        }

        return (chosen, other);
    }

    public IEnumerable<Binding> All(Type type, object? id, Type? consumer)
    {
        RegisterNew();
        if (!_byContract.TryGetValue(type, out var bindings))
            yield break;

        // The list may grow meanwhile, since creating an instance can add bindings.
        for (var i = 0; i < bindings.Count; i++)
        {
            var binding = bindings[i];
            if (Equals(binding.Id, id) && (binding.Consumer is null || binding.Consumer == consumer))
                yield return binding;
        }
    }

    private void RegisterNew()
    {
        // Registered as late as possible, since the calls after Bind() can still change the types.
        for (; _registeredCount < _bindings.Count; _registeredCount++)
        {
            var binding = _bindings[_registeredCount];
            foreach (var contract in binding.Contracts)
            {
                if (!_byContract.TryGetValue(contract, out var bindings))
                {
                    bindings = [];
                    _byContract.Add(contract, bindings);
                }

                bindings.Add(binding);
            }
        }
    }
}
