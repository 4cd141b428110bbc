using System.Numerics;
using Engine.Loop;

namespace Game.UiViews;

/// <summary>Numbers that rise from whoever was struck. Where many fall at once, they make room for each other.</summary>
internal sealed class DamageNumbers(UiCharactersIndicatorView view, ScreenPlaces places, GameLoop loop)
{
    /// <summary>Above the health bar.</summary>
    private const float Lift = 2.3f;

    /// <summary>The room that a number takes, in the world.</summary>
    private const float Width = 1.5f, Height = 0.6f;

    /// <summary>Seconds after which a number has left its first place.</summary>
    private const double Risen = 0.35;

    /// <summary>Where a number may stand, seen from the one that it would cover.</summary>
    private static readonly Vector3[] Steps =
    [
        new(0, 0, 0), new(Width, 0, 0), new(-Width, 0, 0), new(0.7f, Height, 0), new(-0.7f, Height, 0),
        new(0.7f, -Height, 0), new(-0.7f, -Height, 0), new(0, 2 * Height, 0), new(2 * Width, 0, 0), new(-2 * Width, 0, 0),
        new(Width, 2 * Height, 0), new(-Width, 2 * Height, 0),
    ];

    private readonly List<(Vector3 Place, double Time)> _fresh = [];

    public void Show(float damage, Vector3 place)
    {
        var now = loop.Clock.Time;
        _fresh.RemoveAll(number => now - number.Time > Risen);
        var free = FreePlace(place + new Vector3(0, Lift, 0));
        _fresh.Add((free, now));
        var number = view.CollectionDamageIndicator.AddItem();
        number.Set(FormattableString.Invariant($"-{damage:F0}"), icon: null, showPlus: false);
        places.Rise(number, free, number.OffsetY, number.Seconds, () => view.CollectionDamageIndicator.ReturnItem(number));
    }

    private Vector3 FreePlace(Vector3 wanted)
    {
        var (best, room) = (wanted, -1f);
        foreach (var step in Steps)
        {
            var own = Room(wanted + step);
            if (own > room)
                (best, room) = (wanted + step, own);
            if (room >= 1)
                break;
        }

        return best;
    }

    /// <returns>1 or more where it covers no other.</returns>
    private float Room(Vector3 place)
    {
        var room = float.MaxValue;
        foreach (var (other, _) in _fresh)
        {
            // What is farther north stands higher on the screen.
            var apart = place - other;
            room = MathF.Min(room, MathF.Max(MathF.Abs(apart.X) / Width, MathF.Abs(apart.Y + apart.Z) / Height));
        }

        return room;
    }
}
