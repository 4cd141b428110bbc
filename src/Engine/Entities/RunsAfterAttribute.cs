namespace Engine.Entities;

/// <summary>
/// Needs in each frame what the other system has done in it. Systems run in the order in which they are bound; where none says
/// this, any order will do.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RunsAfterAttribute(Type system) : Attribute
{
    public Type System => system;
}
