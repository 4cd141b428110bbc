using Engine.Drawing;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Belongs to a building whose parts stand by themselves: they let people be seen together.</summary>
/// <param name="all">It as well.</param>
internal sealed class PartOfWhole(IReadOnlyList<MeshRenderer> all) : SceneComponent
{
    public IReadOnlyList<MeshRenderer> All => all;
}
