namespace Engine.Composition;

/// <summary>
/// A field or property that the container fills after construction. Two singles that need each other meet this way,
/// since each is known before its members are filled. On a constructor it settles which of several is used.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Constructor)]
public sealed class InjectAttribute : Attribute;

/// <summary>Asks for what is bound under an id.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Parameter)]
public sealed class IdAttribute(object id) : Attribute
{
    public object Id { get; } = id;
}
