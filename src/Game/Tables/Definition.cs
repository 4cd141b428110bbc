namespace Game.Tables;

/// <summary>
/// A kind of thing that content describes once and everything else refers to by id: a currency, a building, a unit.
/// Definitions lie in a folder of their own, and their order there is the order in which the game lists them.
/// </summary>
public abstract class Definition
{
    public required string Name { get; init; }

    public override string ToString() => Name;
}

/// <summary>A definition with an icon.</summary>
public abstract class PicturedDefinition : Definition
{
    private Picture? _icon;

    public Picture? Icon => _icon ??= MakeIcon?.Invoke();

    /// <summary>Icons are pictures of models, and those take a while to make: they wait until somebody looks.</summary>
    public Func<Picture?>? MakeIcon { get; init; }
}
