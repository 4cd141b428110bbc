using Engine.Drawing;

namespace Game.Settings;

public interface IMaterialBase
{
    /// <summary>Drawn around a building that is pointed out.</summary>
    Material Outline { get; }
}

public sealed class MaterialBase : IMaterialBase
{
    public required Material Outline { get; init; }
}
