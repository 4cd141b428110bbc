namespace Engine.Entities;

/// <summary>
/// The system needs what another one has done in the same frame. Systems run in the order in
/// which they are bound, and a test checks that this fits.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RunsAfterAttribute(Type system) : Attribute
{
    public Type System => system;
}
