using Content.Moments;
using Game.Battle;

namespace Content.Levels;

/// <summary>Lies at the landing stage until somebody wants to go to the islands.</summary>
public sealed class HarbourShip : JourneyShip
{
    public static readonly Vector2 Berth = new(6.2f, -42);

    /// <summary>Its bow looks out to sea, and past the player: seen from before, a boat is hard to know.</summary>
    public const float Turn = 144;

    /// <summary>Where the crew waits on the landing stage: the first place, and the way to the next.</summary>
    private static readonly Vector3 Queue = new(0.55f, 0.69f, -2.4f);
    private static readonly Vector3 Step = new(0, 0, -0.8f);

    /// <summary>Seen from the landing stage.</summary>
    private static readonly Vector3 Way = new(6, 0, -24);

    public override double CastOff(IReadOnlyList<SceneObject> crew)
    {
        var pier = new Vector3(HomeHolm.Pier.X, 0, HomeHolm.Pier.Y);
        for (var i = 0; i < crew.Count; i++)
        {
            crew[i].Transform.Position = pier + Queue + Step * i;
            crew[i].Transform.Forward = (Transform.Position - crew[i].Transform.Position) with { Y = 0 };
        }

        return ShipCastsOff.Play(Get<MeshRenderer>()!, crew, pier + Way, Onlookers.Near(Object));
    }
}
