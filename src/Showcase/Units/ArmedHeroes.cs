using Content.Models;
using Content.Units;

namespace Showcase.Units;

/// <summary>Every combination of armour rank and skin.</summary>
public sealed class ArmedHeroes : Exhibit
{
    private static readonly Vector2 Spacing = new(1.25f, 1.7f);

    private readonly List<SceneObject> _bodies = [];

    public override string Group => "Units";

    public override void Build(Scene scene)
    {
        _bodies.Clear();
        var outfits = Figures.Heroes.Values.ToArray();
        for (var i = 0; i < outfits.Length; i++)
        {
            for (var rank = 0; rank < 4; rank++)
            {
                var body = outfits[i].Wearing(new EquippedRanks(rank, rank, rank)).Build();
                body.Transform.LocalPosition = new((i - 2) * Spacing.X, 0, (1.5f - rank) * Spacing.Y);
                _bodies.Add(scene.Add(body));
            }
        }

        Show(165, speed: 0);
        Showroom.Furnish(scene, 6.2f, 0.4f, 46);
    }

    /// <summary>Idle heroes turn their faces to the camera, so they have to walk when they are shown from behind.</summary>
    public override IEnumerable<ExhibitStep> Steps() =>
        [new("From behind", () => Show(0, speed: 1)), new("From before", () => Show(165, speed: 0))];

    private void Show(float turn, float speed)
    {
        foreach (var body in _bodies)
        {
            body.Transform.LocalEulerAngles = new Vector3(0, turn, 0);
            body.Get<StateAnimator>()!.SetFloat(FigureAnimator.Speed, speed);
        }
    }
}
