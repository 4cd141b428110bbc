using System.Numerics;
using Engine.Scenes;

namespace Game.Units;

/// <summary>
/// After a victory his men keep to the hero's sides, in two wings between which one sees him. Those behind look through
/// the gaps.
/// </summary>
internal sealed class VictoryCircle(ICharactersController controller, IReadOnlyList<CharacterView> men) : SceneComponent
{
    private const int RowLength = 3;

    /// <summary>Units from him to the nearest, between two, and from row to row.</summary>
    private const float Room = 2.1f, Gap = 1.7f, Depth = 1.9f;

    protected override void OnStart()
    {
        for (var i = 0; i < men.Count; i++)
        {
            var (side, row, column) = (i % 2 == 0 ? 1 : -1, i / 2 / RowLength, i / 2 % RowLength);
            var aside = Room + (column + 0.5f * (row % 2)) * Gap;
            var place = new SceneObject("Place")
            {
                Transform = { LocalPosition = new Vector3(side * aside, 0, 0.4f * column + row * Depth) },
            };
            Object.Add(place);
            if (men[i].Exists())
                men[i].Blackboard.Set(BlackBoardNames.SQUAD_TARGET, place.Transform);
        }
    }

    protected override void OnUpdate()
    {
        if (controller.PlayerMain is { } hero && hero.Exists())
            Transform.Position = hero.Transform.Position;
    }
}
