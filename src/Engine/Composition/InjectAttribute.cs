namespace Engine.Composition;

/// <summary>
/// On a field: the container sets it after construction. Two singletons that need each other can
/// use this, since both exist before their fields are set. For a property, write <c>[field:
/// Inject]</c>. On a constructor: it is used if there are several.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Constructor)]
public sealed class InjectAttribute : Attribute;

/// <summary>Requests what is bound with an id.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class IdAttribute(object id) : Attribute
{
    public object Id { get; } = id;
}
