/*
 * Builds a jointed doll from simple shapes and animates it with four hand-written clips. The clips
 * address body parts by the names given to Part, so names and clip keys must stay equal. Build
 * puts the clips into the states of a single layer, and the steps only set the bools or the
 * trigger that this layer listens to. Build has to run before a step does, because it creates the
 * animator.
 */
using Content.Models;
using static Engine.Modelling.Shapes;

namespace Showcase.Animation;

/// <summary>
/// A simple doll, as an example of how clips and animation states are defined. <see cref="ClipPart"/> explains the keys.
/// </summary>
public sealed class WoodenDoll : Exhibit
{
    /// <summary>
    /// Each track ends with the values it starts with, so the loop has no visible jump. Keep this
    /// when changing a key.
    /// </summary>
    private static readonly Clip Idle = new("Idle", 2.4f, loops: true)
    {
        ["Torso"] = { Size = { { 0, 1 }, { 0.5f, 1.02f, 1.035f, 1.03f }, { 1, 1 } } },
        ["Head"] = { Turn = { { 0, 0 }, { 0.3f, 0, 10, 0 }, { 0.8f, 0, -8, 2 }, { 1, 0 } } },
        ["ArmLeft"] = { Turn = { { 0, 0, 0, -6 }, { 0.5f, 0, 0, -10 }, { 1, 0, 0, -6 } } },
        ["ArmRight"] = { Turn = { { 0, 0, 0, 6 }, { 0.5f, 0, 0, 10 }, { 1, 0, 0, 6 } } },
    };

    /// <summary>
    /// Each arm swings against the leg on its own side. The torso rises twice per cycle, at 0.25
    /// and 0.75, just when the legs pass each other; head and arms rise with it as its children,
    /// while the legs do not.
    /// </summary>
    private static readonly Clip Walk = new("Walk", 0.7f, loops: true)
    {
        ["Torso"] = { Move = { { 0, 0 }, { 0.25f, 0.07f }, { 0.5f, 0 }, { 0.75f, 0.07f }, { 1, 0 } } },
        ["LegLeft"] = { Turn = { { 0, 38 }, { 0.5f, -38 }, { 1, 38 } } },
        ["LegRight"] = { Turn = { { 0, -38 }, { 0.5f, 38 }, { 1, -38 } } },
        ["ArmLeft"] = { Turn = { { 0, -32 }, { 0.5f, 32 }, { 1, -32 } } },
        ["ArmRight"] = { Turn = { { 0, 32 }, { 0.5f, -32 }, { 1, 32 } } },
    };

    /// <summary>
    /// The arm goes up to 160 degrees and swings back to 125 twice before it sinks. It starts and
    /// ends at 6, the angle at which the idle clip starts, which keeps the change between both
    /// small.
    /// </summary>
    private static readonly Clip Wave = new("Wave", 1.4f)
    {
        ["ArmRight"] =
        {
            Turn =
            {
                { 0, 0, 0, 6 }, { 0.2f, 0, 0, 160 }, { 0.35f, 0, 0, 125 }, { 0.5f, 0, 0, 160 }, { 0.65f, 0, 0, 125 },
                { 0.8f, 0, 0, 160 }, { 1, 0, 0, 6 },
            },
        },
        ["Head"] = { Turn = { { 0, 0 }, { 0.25f, 0, 0, -12 }, { 0.8f, 0, 0, -12 }, { 1, 0 } } },
    };

    /// <summary>
    /// Neither loops nor returns to its start: the body ends at -88 degrees, so the doll remains
    /// lying for as long as "fainted" is true. The arms reach their last key earlier, at 0.6.
    /// </summary>
    private static readonly Clip Faint = new("Faint", 0.8f)
    {
        [""] = { Turn = { { 0, 0 }, { 0.15f, 6 }, { 1, -88, Ease.OutBounce } } },
        ["ArmLeft"] = { Turn = { { 0, 0 }, { 0.6f, 0, 0, -120 } } },
        ["ArmRight"] = { Turn = { { 0, 0 }, { 0.6f, 0, 0, 120 } } },
    };

    private StateAnimator _animator = null!;

    public override string Group => "Animation";

    public override void Build(Scene scene)
    {
        // States with While follow a bool, whose name must match the SetBool calls in Steps.
        // "wave" has no such condition and is started through SetTrigger by its own name.
        _animator = new StateAnimator
        {
            new AnimatorLayer("Body")
            {
                new("idle", Idle),
                new("walk", Walk) { While = "walking" },
                new("wave", Wave),
                new("faint", Faint) { While = "fainted" },
            },
        };
        Showroom.Furnish(scene, 4, 1);
        // Head and arms are children of the torso, so their positions are relative to it: the head
        // sits at 0.95 + 0.86 = 1.81. The legs hang directly on the doll.
        scene.Add(new SceneObject("Doll")
        {
            Transform = { LocalEulerAngles = new(0, 150, 0) },
            Components = { _animator },
            Children =
            {
                Part("LegLeft", Limb(0.9f, Palette.DarkWood), -0.19f, 0.95f),
                Part("LegRight", Limb(0.9f, Palette.DarkWood), 0.19f, 0.95f),
                Part("Torso", Box(0.72f, 0.85f, 0.42f, 0.08f).Taper(1.15f).Paint(Palette.Blue), 0, 0.95f,
                    Part("Head", new Shape
                    {
                        Ball(0.36f, 10, 7).Up(0.34f).Paint(Palette.PaleWood),
                        Ball(0.05f).At(0.13f, 0.38f, 0.33f).BothSides().Paint(Palette.Ink),
                    }, 0, 0.86f),
                    Part("ArmLeft", Limb(0.75f, Palette.PaleWood), -0.52f, 0.78f),
                    Part("ArmRight", Limb(0.75f, Palette.PaleWood), 0.52f, 0.78f)),
            },
        });
        _animator.SetTrigger("wave");
    }

    /// <summary>
    /// "Walk" and "Faint" stay in force until "Stand" and "Get up" reset their bool, whereas a wave
    /// ends by itself.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Walk", () => _animator.SetBool("walking", true), 3),
        new("Stand", () => _animator.SetBool("walking", false)),
        new("Wave", () => _animator.SetTrigger("wave"), 1.5f),
        new("Faint", () => _animator.SetBool("fainted", true), 1.5f),
        new("Get up", () => _animator.SetBool("fainted", false)),
    ];

    /// <summary>
    /// Moves the limb down so that its joint lies near the upper end, about which it then turns. A
    /// leg of 0.9 is shifted by -0.8.
    /// </summary>
    private static Shape Limb(float length, Color color) =>
        Capsule(0.13f, length).Up(0.1f - length).Paint(color);

    /// <summary>
    /// The name becomes that of the object and of its mesh. The object's name is the key that clips
    /// use, so it should be unique within the doll.
    /// </summary>
    private static SceneObject Part(string name, Shape shape, float x, float y, params SceneObject[] children)
    {
        var part = new SceneObject(name)
        {
            Transform = { LocalPosition = new(x, y, 0) },
            Components = { new MeshRenderer(shape.ToMesh(name, Finish.Loose)) },
        };
        foreach (var child in children)
            part.Add(child);
        return part;
    }
}
