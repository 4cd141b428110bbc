using Content.Moments;
using Game.Battle;

namespace Content.Levels;

/// <summary>The ship at the landing stage, with which the player sails to the islands.</summary>
public sealed class HarbourShip : JourneyShip
{
    public static readonly Vector2 Berth = new(6.2f, -42);

    /// <summary>
    /// Direction of the ship in degrees. The bow points out to sea and past the camera, since a boat is hard to
    /// recognise from the front.
    /// </summary>
    public const float Turn = 144;

    /// <summary>Position of the first crew member who waits on the landing stage.</summary>
    private static readonly Vector3 FirstInQueue = new(0.55f, 0.69f, -2.4f);

    /// <summary>Distance from one waiting crew member to the next.</summary>
    private static readonly Vector3 QueueStep = new(0, 0, -0.8f);

    /// <summary>Position that the ship sails to, relative to the landing stage.</summary>
    private static readonly Vector3 Destination = new(6, 0, -24);

    public override double CastOff(IReadOnlyList<SceneObject> crew)
    {
        var pier = new Vector3(HomeIsland.Pier.X, 0, HomeIsland.Pier.Y);
        for (var i = 0; i < crew.Count; i++)
        {
            crew[i].Transform.Position = pier + FirstInQueue + QueueStep * i;
            crew[i].Transform.Forward = (Transform.Position - crew[i].Transform.Position) with { Y = 0 };
        }

        return ShipCastsOff.Play(Get<MeshRenderer>()!, crew, pier + Destination, Onlookers.Near(Object));
    }
}
