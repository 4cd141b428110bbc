using System.Numerics;
using Content.Places;
using Engine.Loop;
using Engine.Scenes;
using Game.Buildings;
using Game.Guide;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// The buildings that the player looks for: where the hero is sent to, where the arrow points, on whose mark he stands, and
/// what is beaten down.
/// </summary>
internal sealed class Sought
{
    /// <summary>Units from the middle of a mark.</summary>
    private const float Near = 1;

    private readonly List<BuildingView> _buildings = [];

    public IReadOnlyList<BuildingView> Find(GameLoop loop, ClickedWay? way, IReadOnlyList<BuildingView> stormed)
    {
        _buildings.Clear();
        _buildings.AddRange(stormed);
        Add(way?.Chosen);
        var arrow = loop.Module<ArrowTurns>().Seen;
        Add(arrow);
        foreach (var sign in loop.Module<GroundSigns>().All)
        {
            if (sign is ShownWhole stone && (stone.IsInUse || IsAt(stone, way?.Target) || IsAt(stone, arrow?.Transform.Position)))
                Add(stone);
        }

        return _buildings;
    }

    private void Add(SceneComponent? part)
    {
        if (part.Exists() && part.Object.GetInParents<BuildingView>() is { } building)
            _buildings.Add(building);
    }

    private static bool IsAt(ShownWhole stone, Vector3? place) =>
        place is { } there && Vector3.DistanceSquared(there, stone.Transform.Position) < Near * Near;
}
