using System.Numerics;
using Content.Effects;
using Content.Units;
using Engine.Animation;
using Engine.Landscapes;
using Engine.Navigation;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Islanders with time of their own: they chat, trim a hedge, or sit out the day with a rod.</summary>
internal static class HomeFolk
{
    /// <summary>Out of the picture nobody moves.</summary>
    private const float ViewRadius = 2;

    private static readonly (Figure Who, float X, float Z, float Turn, string Pastime, float Every)[] All =
    [
        // Before the barracks.
        (Figures.MarketBuyer, 5.2f, -12.6f, 110, "buy", 4.6f),
        (Figures.Buyer, 6.3f, -13, 290, "buy", 5.8f),
        // On the way from the plaza to the smith.
        (Figures.Porter, 18.2f, -6.6f, 100, "buy", 6.4f),
        (Figures.Seller, 19.4f, -6.9f, 285, "buy", 5.2f),
        (Figures.Shepherd, 4.8f, -17.2f, 270, "attack", 1.4f),
        (Figures.Angler, 2.1f, -40.6f, 90, "fishWait", 60),
    ];

    public static IEnumerable<Figure> Looks => All.Select(static one => one.Who);

    /// <summary>Nothing grows through their feet.</summary>
    public static IEnumerable<Yard> Grounds => All.Select(static one => new Vector2(one.X, one.Z))
        .Select(static place => new Yard(place, new Area(place, new Vector2(0.8f))) { IsLevel = false });

    public static void AddTo(Scene scene, Landscape land)
    {
        foreach (var (who, x, z, turn, pastime, every) in All)
        {
            var body = who.Build();
            (body.Transform.LocalPosition, body.Transform.LocalEulerAngles) = (land.OnGround(new Vector2(x, z)), new(0, turn, 0));
            body.Get<StateAnimator>()!.ViewRadius = ViewRadius;
            body.Add(new Pastime(pastime, every));
            body.Add(new NavigationObstacle { Radius = 0.35f });
            var shadow = SoftShadow.Of(1.1f, 1.1f);
            shadow.Active = true;
            body.Add(shadow);
            scene.Add(body);
        }
    }

    /// <param name="seconds">From one gesture to the next.</param>
    private sealed class Pastime(string gesture, float seconds) : SceneComponent
    {
        private float _left;

        protected override void OnUpdate()
        {
            _left -= Clock.Delta;
            if (_left > 0)
                return;
            _left = seconds;
            Get<StateAnimator>()!.SetTrigger(gesture);
        }
    }
}
