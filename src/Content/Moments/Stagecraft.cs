using Content.Clips;
using Content.Sounds;
using Zindle.Vfx;

namespace Content.Moments;

/// <summary>How moments handle their things: bring them on, let them do something, light them, take them off.</summary>
public static class Stagecraft
{
    private const float NearView = 4;

    /// <summary>A thing that can do what <see cref="Verbs"/> lists. It is hidden until it does the first.</summary>
    public static SceneObject Prop(this SceneObject parent, Mesh mesh, Vector3 place, float turn = 0, float size = 1) =>
        parent.Add(new SceneObject(mesh.Name)
        {
            Active = false,
            Transform = { LocalPosition = place, LocalEulerAngles = new Vector3(0, turn, 0), LocalScale = new Vector3(size) },
            Components = { new MeshRenderer(mesh) { Roams = true }, new ClipPlayer() },
        });

    public static SceneObject Prop(this SceneObject parent, MeshPiece piece) => parent.Prop(piece.Mesh, piece.Foot);

    /// <summary>Stands there from the start.</summary>
    public static SceneObject Shown(this SceneObject prop)
    {
        prop.Active = true;
        return prop;
    }

    public static void Do(this SceneObject thing, Clip verb, Action? then = null)
    {
        thing.Active = true;
        thing.Get<ClipPlayer>()!.Play(verb, then);
    }

    /// <summary>In the picture, or nearly. What isn't makes no noise and shakes nothing.</summary>
    public static bool IsSeen(this SceneObject thing) =>
        thing.Stage.Loop.Module<MainCamera>().Sees(thing.Transform.Position, NearView);

    public static void Sound(this SceneObject thing, string name)
    {
        if (thing.IsSeen())
            thing.Stage.Loop.Module<Foley>().Play(SoundFx.Get(name));
    }

    /// <inheritdoc cref="Moment.Quake"/>
    public static void Quake(this SceneObject thing, float strength, float seconds = 0.3f)
    {
        if (thing.IsSeen())
            thing.Stage.Loop.Module<CameraDirector>().Shake(strength, seconds);
    }

    /// <param name="forward">The way that the effect looks, if it matters.</param>
    public static void Show(this Template<VfxObject> effect, Vector3 place, float size = 1, Vector3? forward = null)
    {
        var shown = VfxPool.Instance.Spawn(effect);
        shown.Transform.Rotation = Quaternion.Identity;
        if (forward is { } way)
            shown.Transform.Forward = way;
        shown.Transform.Position = place;
        shown.Transform.LocalScale = new Vector3(size);
        shown.Play();
    }

    /// <summary>
    /// Shows a place for a while and then gives the picture back. The player keeps the control. Where a camera of its own
    /// shows the place already, that one stays.
    /// </summary>
    /// <param name="farness">1 keeps the distance, 1.2 goes back by a fifth of it.</param>
    public static void Look(this SceneObject thing, Vector3 place, float seconds, float farness = 1)
    {
        if (thing.Stage.Loop.Module<CameraDirector>().Live is not { Priority: 0, Follow: { } hero })
            return;
        var view = thing.Stage.Loop.Module<MainCamera>().View;
        var forward = view.DirectionThrough(view.ScreenSize / 2);
        var distance = Vector3.Distance(view.Position, hero.Position) * farness;
        var camera = new SceneObject("Moment camera")
        {
            Transform = { LocalPosition = place - forward * distance },
            Components = { new VirtualCamera { FieldOfView = view.FieldOfView, Priority = 50 } },
        };
        camera.Transform.Forward = forward;
        thing.Scene!.Add(camera).DestroyAfter(seconds);
    }

    /// <summary>Lights up and cools down: what is new, what was hit, what can be taken.</summary>
    public static void Shine(this SceneObject thing, Color light, float seconds)
    {
        var parts = thing.GetAllInChildren<MeshRenderer>();
        Change.Value(light.A, 0f, seconds, strength =>
        {
            foreach (var part in parts)
                part.Glow = light.WithAlpha(strength);
        }).Eased(Ease.InQuad).EndWith(thing);
    }

    /// <summary>Shrinks about its own middle, however it lies: a verb would put it upright again.</summary>
    public static void Dissolve(this SceneObject thing)
    {
        const float seconds = 0.24f;
        var shown = thing.GetInChildren<MeshRenderer>(withInactive: true)!;
        var (transform, middle) = (shown.Transform, shown.Mesh.Bounds.Center);
        var (place, scale) = (transform.LocalPosition, transform.LocalScale);
        var offset = Vector3.Transform(middle * scale, transform.LocalRotation);
        Change.Value(1f, 0.01f, seconds, size =>
        {
            transform.LocalScale = scale * size;
            transform.LocalPosition = place + offset * (1 - size);
        }).Eased(Ease.InBack).EndWith(thing).OnComplete(() =>
        {
            thing.Active = false;
            (transform.LocalPosition, transform.LocalScale) = (place, scale);
        });
    }
}
