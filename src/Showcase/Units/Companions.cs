/*
 * Puts two dogs and two children in a row, in turn, and drives them all through the same animator
 * parameters. Build collects the animators, and the steps act on that list. So a step does nothing
 * until Build has run.
 */
using Content.Units;

namespace Showcase.Units;

/// <summary>The dogs and children that accompany the hero at home.</summary>
public sealed class Companions : Exhibit
{
    private readonly List<StateAnimator> _animators = [];

    public override string Group => "Units";

    public override void Build(Scene scene)
    {
        // Otherwise, the steps would also drive the animators of an earlier Build.
        _animators.Clear();
        SceneObject[] friends = [Dog.Build(), Children.Build(Children.Boy), Dog.Build(), Children.Build(Children.Girl)];
        for (var i = 0; i < friends.Length; i++)
        {
            // Centres the four on x = 0, at -2.25, -0.75, 0.75 and 2.25.
            friends[i].Transform.LocalPosition = new((i - 1.5f) * 1.5f, 0, 0);
            friends[i].Transform.LocalEulerAngles = new(0, 200 - i * 30, 0);
            scene.Add(friends[i]);
            _animators.Add(friends[i].Get<StateAnimator>()!);
        }

        Showroom.Furnish(scene, 5);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Run", () => _animators.ForEach(animator => animator.SetFloat(FigureAnimator.Speed, 1)), 2),
        new("Sit", () => _animators.ForEach(animator => animator.SetFloat(FigureAnimator.Speed, 0))),
        new("Leap", () => _animators.ForEach(animator => animator.SetTrigger(Dog.Leap))),
    ];
}
