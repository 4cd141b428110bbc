using System.Numerics;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>How a camera looks at the hero from wherever it follows him.</summary>
/// <param name="Pitch">Degrees by which it looks down.</param>
/// <param name="FieldOfView">Degrees from the lower to the upper edge of the picture.</param>
/// <param name="Ahead">Units north of the hero at which it looks.</param>
/// <param name="Distances">From close by to far off. The settings choose one of them.</param>
public sealed record PlayLens(float Pitch, float FieldOfView, float Ahead, IReadOnlyList<float> Distances)
{
    /// <summary>
    /// Half the field of view is a little more than the pitch: the horizon closes every picture at the top. He stands in
    /// its lowest quarter, so that little bare ground lies before him, and takes a fifth of its height.
    /// </summary>
    public static readonly PlayLens AtHome = new(12, 35, 5, [15.5f, 17.5f, 21])
    {
        StepBack = new Vector3(0, 1, -5.5f),
    };

    /// <summary>From higher above, where a wall or a slope stands before him.</summary>
    public static readonly PlayLens OverWalls = new(19.5f, 42, 3, [17.5f]);

    /// <summary>Nearer than at home: blows are what one wants to see. The keep, the sea and the sky still close the picture.</summary>
    public static readonly PlayLens InBattle = new(22, 45, 3.8f, [15, 18, 21.5f]) { SeeksFoes = true };

    /// <summary>From higher above: what he aims at stands behind walls. The keep is still whole.</summary>
    public static readonly PlayLens Aiming = new(32, 46, 3, [29]);

    /// <summary>What the settings choose until the player does.</summary>
    public float Usual => Distances[Distances.Count / 2];

    public Quaternion Look => Rotations.Euler(Pitch, 0, 0);

    /// <summary>From the hero to the camera.</summary>
    public Vector3 Offset(float distance) => Vector3.Transform(Vector3.UnitZ, Look) * -distance + new Vector3(0, 1, Ahead);

    /// <summary>How far it steps back from a hero who walks towards it.</summary>
    public Vector3 StepBack { get; private init; }

    /// <summary>It leans over to those whom he fights next, and to their keep.</summary>
    public bool SeeksFoes { get; private init; }
}
