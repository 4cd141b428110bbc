using Content.Models;
using Content.Units;

namespace Showcase.Units;

/// <summary>The hero in armour of each rank.</summary>
public sealed class ArmedHeroes : Exhibit
{
    private const float Spacing = 1.25f;

    private readonly List<SceneObject> _bodies = [];

    public override string Group => "Units";

    public override void Build(Scene scene)
    {
        _bodies.Clear();
        for (var rank = 0; rank < 4; rank++)
        {
            var body = Figures.Warden.Wearing(new EquippedRanks(rank, rank, rank)).Build();
            body.Transform.LocalPosition = new((rank - 1.5f) * Spacing, 0, 0);
            _bodies.Add(scene.Add(body));
        }

        Show(165, speed: 0);
        Showroom.Furnish(scene, 5.4f);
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
