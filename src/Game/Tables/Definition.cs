namespace Game.Tables;

/// <summary>
/// Base class for the definitions of currencies, buildings, units and so on. Each is defined once, and everything else
/// refers to it by id. Each type has its own asset folder, and lists in the game use the order in that folder.
/// </summary>
public abstract class Definition
{
    public required string Name { get; init; }

    public override string ToString() => Name;
}

/// <summary>A definition with an icon.</summary>
public abstract class DefinitionWithIcon : Definition
{
    private Picture? _icon;

    public Picture? Icon => _icon ??= MakeIcon?.Invoke();

    /// <summary>Creates the icon. Only called when the icon is needed, since rendering it from a model takes a while.</summary>
    public Func<Picture?>? MakeIcon { get; init; }
}
