/*
 * Shows five sheep, the fourth of them shorn, and drives their animators together, through the
 * list that Build fills for the steps.
 */
using Content.Units;

namespace Showcase.Units;

public sealed class Flock : Exhibit
{
    private readonly List<StateAnimator> _animators = [];

    public override string Group => "Units";

    public override void Build(Scene scene)
    {
        _animators.Clear();
        for (var i = 0; i < 5; i++)
        {
            var sheep = Sheep.Build(isShorn: i == 3);
            // x goes from -3 to 3. Sheep with an odd index stand at z = 0.6 and the others at
            // -0.5, which staggers the row.
            sheep.Transform.LocalPosition = new((i - 2) * 1.5f, 0, i % 2 * 1.1f - 0.5f);
            sheep.Transform.LocalEulerAngles = new(0, 120 + i * 43, 0);
            var animator = sheep.Get<StateAnimator>()!;
            // The phases 0, 0.2, 0.4, 0.6 and 0.8 keep the sheep from moving in step.
            animator.Phase = i / 5f;
            scene.Add(sheep);
            _animators.Add(animator);
        }

        Showroom.Furnish(scene, 6);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Trot", () => _animators.ForEach(animator => animator.SetFloat(FigureAnimator.Speed, 1)), 2),
        new("Graze", () => _animators.ForEach(animator => animator.SetFloat(FigureAnimator.Speed, 0))),
        new("Shear", () => _animators.ForEach(animator => animator.SetTrigger("objectHit"))),
    ];
}
