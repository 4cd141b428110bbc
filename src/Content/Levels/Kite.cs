using System.Numerics;
using Content.Models;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using Game.Units;

namespace Content.Levels;

/// <summary>Hangs in the wind on its string, high over the hand that holds it.</summary>
internal sealed class Kite(Transform hand) : SceneComponent
{
    private const float FadeSeconds = 0.4f;

    /// <summary>Units by which it is farther away than the hero.</summary>
    private const float Behind = 3;

    /// <summary>Share of the way to its place in a second.</summary>
    private const float Haste = 1.4f;

    /// <summary>From the hand: within the picture, just over the horizon.</summary>
    private static readonly Vector3 OnWind = new(1.6f, 3.9f, 2.6f);

    private static readonly Mesh String = Shapes.Box(0.02f, 0.02f, 1, 0).At(0, 0, 0.5f).Paint(Color.White)
        .ToMesh("Kite string", Finish.Bright);

    private readonly SceneObject _sail = Part(Homestead.Kite);
    private readonly SceneObject _string = Part(String);
    private float _presence = 1;

    public static SceneObject HeldBy(Transform hand) => new("Kite")
    {
        Transform = { LocalPosition = hand.Position + OnWind },
        Components = { new Kite(hand) },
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
        Transform.Position += (hand.Position + OnWind + gust - Transform.Position) * MathF.Min(1, Haste * Clock.Delta);
        _sail.Transform.LocalEulerAngles = new Vector3(24, 10, -22 * MathF.Cos(0.9f * time));
        var way = hand.Position - Transform.Position;
        _string.Transform.LocalRotation = Rotations.Look(way, Vector3.UnitY);
        _string.Transform.LocalScale = new Vector3(1, 1, way.Length());
        _presence = Math.Clamp(_presence + Clock.Delta / (IsBeforeHero() ? -FadeSeconds : FadeSeconds), 0, 1);
        foreach (var part in (ReadOnlySpan<SceneObject>)[_sail, _string])
            part.Get<MeshRenderer>()!.Presence = _presence;
    }

    /// <summary>So close to the eye it would cover half the picture.</summary>
    private bool IsBeforeHero() => Loop.Module<HeroOnStage>().Hero is { } hero
        && Loop.Module<MainCamera>().View.Seen(Transform.Position - hero.Transform.Position).Z < Behind;

    private static SceneObject Part(Mesh mesh) =>
        new(mesh.Name) { Components = { new MeshRenderer(mesh) { Roams = true, CastsShadow = false } } };
}
