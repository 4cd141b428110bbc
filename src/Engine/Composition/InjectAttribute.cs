namespace Engine.Composition;

/// <summary>
/// A field that the container fills after construction; a property says <c>[field: Inject]</c>. Two singles that need
/// each other meet this way, since each is known before its fields are filled. On a constructor it settles which of
/// several is used.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Constructor)]
public sealed class InjectAttribute : Attribute;

/// <summary>Asks for what is bound under an id.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class IdAttribute(object id) : Attribute
{
    public object Id { get; } = id;
}
