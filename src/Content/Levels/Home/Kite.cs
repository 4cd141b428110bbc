using Content.Models;

namespace Content.Levels;

/// <summary>Flies in the wind, high above the hand that holds its string.</summary>
internal sealed class Kite(Transform hand) : SceneComponent
{
    /// <summary>Fraction of the distance to its position that the kite covers per second.</summary>
    private const float FollowRate = 1.4f;

    /// <summary>Position relative to the hand. It is visible just above the horizon.</summary>
    private static readonly Vector3 HandToKite = new(1.6f, 3.9f, 2.6f);

    private static readonly Mesh String = Shapes.Box(0.02f, 0.02f, 1, 0).At(0, 0, 0.5f).Paint(Color.White)
        .ToMesh("Kite string", Finish.Bright);

    private readonly SceneObject _sail = CreatePart(Homestead.Kite);
    private readonly SceneObject _string = CreatePart(String);

    public static SceneObject HeldBy(Transform hand) => new("Kite")
    {
        Transform = { LocalPosition = hand.Position + HandToKite },
        Components = { new Kite(hand), new HiddenInFrontOfHero() },
    };

    protected override void OnCreated()
    {
        Object.Add(_sail);
        Object.Add(_string);
    }

    protected override void OnUpdate()
    {
        var time = (float)Clock.Time;
        var gust = new Vector3(1.1f * MathF.Sin(0.9f * time), 0.45f * MathF.Sin(1.7f * time), 0);
        var target = hand.Position + HandToKite + gust;
        Transform.Position += (target - Transform.Position) * MathF.Min(1, FollowRate * Clock.Delta);
        _sail.Transform.LocalEulerAngles = new Vector3(24, 10, -22 * MathF.Cos(0.9f * time));

        var toHand = hand.Position - Transform.Position;
        _string.Transform.LocalRotation = Rotations.Look(toHand, Vector3.UnitY);
        _string.Transform.LocalScale = new Vector3(1, 1, toHand.Length());
    }

    private static SceneObject CreatePart(Mesh mesh) =>
        new(mesh.Name) { Components = { new MeshRenderer(mesh) { IsDynamic = true, CastsShadow = false } } };
}
