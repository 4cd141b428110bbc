using System.Numerics;
using Content.Clips;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using Engine.Tweens;
using Zindle.Vfx;

namespace Content.Moments;

/// <summary>How moments handle their things: bring them on, let them do something, throw them about.</summary>
public static class Stagecraft
{
    private const float Gravity = 14;

    /// <summary>A thing that can do what <see cref="Verbs"/> lists. It is hidden until it does the first.</summary>
    public static SceneObject Prop(this SceneObject parent, Mesh mesh, Vector3 place, float turn = 0, bool isShown = false)
    {
        var prop = new SceneObject(mesh.Name)
        {
            Transform = { LocalPosition = place, LocalEulerAngles = new Vector3(0, turn, 0) },
            Components = { new MeshRenderer(mesh), new ClipPlayer() },
        };
        prop.Active = isShown;
        parent.Add(prop);
        return prop;
    }

    public static SceneObject Prop(this SceneObject parent, MeshPiece piece, bool isShown = false) =>
        parent.Prop(piece.Mesh, piece.Foot, isShown: isShown);

    /// <summary>A prop whose forward axis looks to <paramref name="heading"/>, though its mesh stands as it was.</summary>
    /// <param name="heading">Degrees about the upright axis: the way it shall fall.</param>
    public static SceneObject PropFacing(this SceneObject parent, MeshPiece piece, float heading, bool isShown = false)
    {
        var prop = new SceneObject(piece.Mesh.Name)
        {
            Transform = { LocalPosition = piece.Foot, LocalEulerAngles = new Vector3(0, heading, 0) },
            Components = { new ClipPlayer() },
            Children =
            {
                new SceneObject("Mesh") { Transform = { LocalEulerAngles = new Vector3(0, -heading, 0) }, Components = { new MeshRenderer(piece.Mesh) } },
            },
        };
        prop.Active = isShown;
        parent.Add(prop);
        return prop;
    }

    public static void Do(this SceneObject thing, Clip verb, Action? then = null)
    {
        thing.Active = true;
        thing.Get<ClipPlayer>()!.Play(verb, then);
    }

    /// <summary>
    /// Shows a place for a while, from as far and as steeply as before, and then gives the picture back. The player keeps
    /// the control.
    /// </summary>
    /// <param name="closeness">1 keeps the distance, 1.2 goes back by a fifth of it.</param>
    public static void Look(this Scene scene, Vector3 place, float seconds, float closeness = 1)
    {
        var view = scene.Stage.Loop.Module<MainCamera>().View;
        var forward = view.DirectionThrough(view.ScreenSize / 2);
        // As far as the ground in the middle of the picture is now.
        var distance = (view.Position.Y - place.Y) / MathF.Max(0.1f, -forward.Y) * closeness;
        var camera = new SceneObject("Moment camera")
        {
            Transform = { LocalPosition = place - forward * distance },
            Components = { new VirtualCamera { FieldOfView = view.FieldOfView, Priority = 50 } },
        };
        camera.Transform.Forward = forward;
        scene.Add(camera).DestroyAfter(seconds);
    }

    /// <summary>Lights up and cools down: what is new, what was hit, what can be taken.</summary>
    public static Tween Shine(this SceneObject thing, Color light, float seconds)
    {
        var parts = thing.GetAllInChildren<MeshRenderer>();
        return Change.Value(light.A, 0f, seconds, strength =>
        {
            foreach (var part in parts)
                part.Glow = light.WithAlpha(strength);
        }).Eased(Ease.InQuad).EndWith(thing);
    }

    /// <summary>Shrinks about its own middle, however it lies: a verb would put it upright again.</summary>
    public static Tween Dissolve(this SceneObject thing, float seconds = 0.24f)
    {
        var shown = thing.GetInChildren<MeshRenderer>(withInactive: true)!;
        var (transform, middle) = (shown.Transform, shown.Mesh.Bounds.Center);
        var (place, scale) = (transform.LocalPosition, transform.LocalScale);
        var offset = Vector3.Transform(middle * scale, transform.LocalRotation);
        return Change.Value(1f, 0.01f, seconds, size =>
        {
            transform.LocalScale = scale * size;
            transform.LocalPosition = place + offset * (1 - size);
        }).Eased(Ease.InBack).EndWith(thing).OnComplete(() =>
        {
            thing.Active = false;
            (transform.LocalPosition, transform.LocalScale) = (place, scale);
        });
    }

    /// <param name="forward">The way that the effect looks, if it matters.</param>
    public static void Show(this Template<VfxObject> effect, Vector3 place, float size = 1, Vector3? forward = null)
    {
        var shown = VfxPool.Instance.Spawn(effect);
        if (forward is { } way)
            shown.Transform.Forward = way;
        shown.Transform.Position = place;
        shown.Transform.LocalScale = new Vector3(size);
        shown.Play();
    }

    /// <summary>Flies off as if thrown, tumbles, bounces once on the height of <paramref name="floor"/> and shrinks away.</summary>
    /// <param name="spin">Degrees a second about the axes of the world.</param>
    public static Tween Fling(this Transform thing, Vector3 speed, Vector3 spin, float floor, float seconds = 1.1f, bool stays = false)
    {
        var (start, rotation, scale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        var hasBegun = false;
        // The moment at which it touches the ground for the first time.
        var fall = 0f;
        return Change.Value(0, seconds, seconds, time =>
        {
            if (!hasBegun)
            {
                (start, rotation, scale, hasBegun) = (thing.Position, thing.Rotation, thing.LocalScale, true);
                fall = (speed.Y + MathF.Sqrt(MathF.Max(0, speed.Y * speed.Y + 2 * Gravity * (start.Y - floor)))) / Gravity;
            }

            var (air, after) = (MathF.Min(time, fall), MathF.Max(0, time - fall));
            var place = start + speed * air + new Vector3(0, -Gravity / 2 * air * air, 0);
            var bounce = MathF.Max(1, (Gravity * fall - speed.Y) * 0.3f);
            var turned = air;
            if (after > 0)
            {
                var rest = MathF.Min(after, 2 * bounce / Gravity);
                place += new Vector3(speed.X * 0.35f * rest, bounce * rest - Gravity / 2 * rest * rest, speed.Z * 0.35f * rest);
                turned += rest * 0.5f;
            }

            thing.Position = place with { Y = MathF.Max(place.Y, floor) };
            thing.Rotation = Rotations.Euler(spin * turned) * rotation;
            if (!stays)
                thing.LocalScale = scale * MathF.Min(1, (seconds - time) / (seconds * 0.25f) + 0.01f);
        }).Eased(Ease.Linear).EndWith(thing.Object);
    }

    /// <summary>In an arc to a place that may move, swinging out first; ends a little smaller.</summary>
    public static Tween FlyTo(this Transform thing, Func<Vector3> goal, float height, float seconds, float lastSize = 0.6f, Ease ease = Ease.InQuad)
    {
        var (start, scale, hasBegun) = (Vector3.Zero, Vector3.One, false);
        return Change.Value(0f, 1f, seconds, way =>
        {
            if (!hasBegun)
                (start, scale, hasBegun) = (thing.Position, thing.LocalScale, true);
            thing.Position = Vector3.Lerp(start, goal(), way) + new Vector3(0, 4 * height * way * (1 - way), 0);
            if (lastSize != 1)
                thing.LocalScale = scale * (1 + (lastSize - 1) * way * way);
        }).Eased(ease).EndWith(thing.Object);
    }
}
