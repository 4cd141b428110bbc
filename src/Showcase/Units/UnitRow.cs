/*
 * Lines up the given figures and lets each step drive all of them at once. Build fills two lists
 * in the same order: Trigger and Set act on the animators, and Hold acts on the bodies. Subclasses
 * pass their figures to the constructor and can add steps of their own to those here.
 */
using Content.Units;
using static Game.Units.UnitAnimations;

namespace Showcase.Units;

/// <summary>Base class for rows of characters that all play the same clip.</summary>
public abstract class UnitRow(params Figure[] figures) : Exhibit
{
    private readonly List<StateAnimator> _animators = [];

    public override string Group => "Units";

    protected List<SceneObject> Bodies { get; } = [];

    public override void Build(Scene scene)
    {
        Bodies.Clear();
        _animators.Clear();
        var x = 0f;
        foreach (var figure in figures)
        {
            // Each figure stands in the middle of a slot that is 1.7 times its size. Two figures
            // of size 1 stand at 0.85 and 2.55, and x ends at 3.4.
            var halfWidth = 0.85f * figure.Size;
            var body = figure.Build();
            body.Transform.LocalPosition = new(x + halfWidth, 0, 0);
            body.Transform.LocalEulerAngles = new(0, 165, 0);
            x += 2 * halfWidth;
            _animators.Add(body.Get<StateAnimator>()!);
            Bodies.Add(scene.Add(body));
        }

        // The full width is known only now, so the row is centred afterwards. With a width of 3.4,
        // the two figures move to -0.85 and 0.85.
        foreach (var body in Bodies)
            body.Transform.LocalPosition -= new Vector3(x / 2, 0, 0);
        // The minimum of 2.6 applies to rows narrower than about 4.33.
        Showroom.Furnish(scene, MathF.Max(x * 0.6f, 2.6f), 0.75f);
    }

    /// <summary>
    /// Speed and Stack keep their values until a later step changes them. So Carry goes on from
    /// Run, and both are back at 0 before the first trigger.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Walk", () => Set(FigureAnimator.Speed, 0.5f)),
        new("Run", () => Set(FigureAnimator.Speed, 1)),
        new("Carry", () => Set(FigureAnimator.Stack, 1)),
        new("Put down", () => Set(FigureAnimator.Stack, 0), 0.2f),
        new("Stand", () => Set(FigureAnimator.Speed, 0), 0.3f),
        new("Attack", () => Trigger(Attack)),
        new("Get hit", () => Trigger(Hit), 0.4f),
        new("Trade", () => Trigger(Buy)),
        new("Salute", () => Trigger(Hire)),
        new("Cheer", () => Trigger(Victory), 2),
        new("Fall", () => Trigger(Death), 1.5f),
        new("Get up", () => Trigger(BuffGet)),
    ];

    protected void Trigger(string name) => _animators.ForEach(animator => animator.SetTrigger(name));

    protected void Set(string name, float value) => _animators.ForEach(animator => animator.SetFloat(name, value));

    protected void Hold(Mesh tool)
    {
        foreach (var body in Bodies)
        {
            var hand = Figure.PartOf(body, Figure.Hand);
            // If the hand already has a renderer, its mesh is swapped, so a new tool replaces the
            // last one instead of joining it.
            if (hand.Get<MeshRenderer>() is { } renderer)
                renderer.Mesh = tool;
            else
                hand.Add(new MeshRenderer(tool));
        }
    }
}
