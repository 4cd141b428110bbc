using System.Numerics;
using Engine.Scenes;

namespace Game.Units;

/// <summary>After a victory his men keep to the hero's sides, in two wings between which one sees him.</summary>
internal sealed class VictoryCircle(ICharactersController controller, IReadOnlyList<CharacterView> men) : SceneComponent
{
    private const int RowLength = 3;

    /// <summary>Units from him to the nearest, and between two.</summary>
    private const float Room = 1.9f, Gap = 1.5f;

    protected override void OnStart()
    {
        for (var i = 0; i < men.Count; i++)
        {
            var (side, row, column) = (i % 2 == 0 ? 1 : -1, i / 2 / RowLength, i / 2 % RowLength);
            var place = new SceneObject("Place")
            {
                Transform = { LocalPosition = new Vector3(side * (Room + column * Gap), 0, 0.5f * column + row * Gap) },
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
