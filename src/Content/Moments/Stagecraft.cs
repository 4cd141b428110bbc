using Content.Clips;
using Content.Sounds;
using Zindle.Vfx;

namespace Content.Moments;

/// <summary>Helpers with which moments control their objects.</summary>
public static class Stagecraft
{
    /// <summary>Distance outside the screen at which objects still count as seen, in world units.</summary>
    private const float ViewMargin = 4;

    /// <summary>
    /// Adds an object that can play the clips in <see cref="ObjectClips"/>. It is hidden until the first one starts.
    /// </summary>
    public static SceneObject AddProp(this SceneObject parent, Mesh mesh, Vector3 position, float turn = 0, float size = 1) =>
        parent.Add(new SceneObject(mesh.Name)
        {
            Active = false,
            Transform = { LocalPosition = position, LocalEulerAngles = new Vector3(0, turn, 0), LocalScale = new Vector3(size) },
            Components = { new MeshRenderer(mesh) { IsDynamic = true }, new ClipPlayer() },
        });

    public static SceneObject AddProp(this SceneObject parent, MeshPiece piece) => parent.AddProp(piece.Mesh, piece.Foot);

    /// <summary>Makes a prop visible from the start.</summary>
    public static SceneObject MakeVisible(this SceneObject prop)
    {
        prop.Active = true;
        return prop;
    }

    public static void Play(this SceneObject sceneObject, Clip clip, Action? onEnd = null)
    {
        sceneObject.Active = true;
        sceneObject.Get<ClipPlayer>()!.Play(clip, onEnd);
    }

    /// <summary>
    /// Whether the object is on the screen or close to it. Other objects make no sound and don't shake the camera.
    /// </summary>
    public static bool IsSeen(this SceneObject sceneObject) =>
        sceneObject.Stage.Loop.Module<MainCamera>().Sees(sceneObject.Transform.Position, ViewMargin);

    public static void PlaySound(this SceneObject sceneObject, string name)
    {
        if (sceneObject.IsSeen())
            sceneObject.Stage.Loop.Module<MomentSounds>().Play(SoundFx.Get(name));
    }

    /// <inheritdoc cref="Moment.Quake"/>
    public static void ShakeCamera(this SceneObject sceneObject, float strength, float seconds = 0.3f)
    {
        if (sceneObject.IsSeen())
            sceneObject.Stage.Loop.Module<CameraDirector>().Shake(strength, seconds);
    }

    /// <param name="forward">Direction of the effect, if it matters.</param>
    public static void Show(this Template<VfxObject> effect, Vector3 position, float size = 1, Vector3? forward = null)
    {
        var vfx = VfxPool.Instance.Spawn(effect);
        vfx.Transform.Rotation = Quaternion.Identity;
        if (forward is { } direction)
            vfx.Transform.Forward = direction;
        vfx.Transform.Position = position;
        vfx.Transform.LocalScale = new Vector3(size);
        vfx.Play();
    }

    /// <summary>
    /// Shows a place for a while and then returns to the hero. The player keeps control. It does nothing if another
    /// camera is active, which may show the place already.
    /// </summary>
    /// <param name="distanceFactor">Distance of the camera relative to the current one: 1.2 is a fifth farther away.</param>
    public static void LookAt(this SceneObject sceneObject, Vector3 position, float seconds, float distanceFactor = 1)
    {
        if (sceneObject.Stage.Loop.Module<CameraDirector>().Live is not { Priority: 0, Follow: { } hero })
            return;

        var view = sceneObject.Stage.Loop.Module<MainCamera>().View;
        var forward = view.DirectionThrough(view.ScreenSize / 2);
        var distance = Vector3.Distance(view.Position, hero.Position) * distanceFactor;
        var camera = new SceneObject("Moment camera")
        {
            Transform = { LocalPosition = position - forward * distance },
            Components = { new VirtualCamera { FieldOfView = view.FieldOfView, Priority = 50 } },
        };
        camera.Transform.Forward = forward;
        sceneObject.Scene!.Add(camera).DestroyAfter(seconds);
    }

    /// <summary>Lights the object up and lets it fade again, for example because it is new or was hit.</summary>
    public static void Shine(this SceneObject sceneObject, Color light, float seconds)
    {
        var parts = sceneObject.GetAllInChildren<MeshRenderer>();
        Change.Value(light.A, 0f, seconds, strength =>
        {
            foreach (var part in parts)
                part.Glow = light.WithAlpha(strength);
        }).Eased(Ease.InQuad).EndWith(sceneObject);
    }

    /// <summary>
    /// Shrinks the object towards its middle and hides it. It works for objects that have fallen over, while the clips
    /// in <see cref="ObjectClips"/> would put them upright again.
    /// </summary>
    public static void Dissolve(this SceneObject sceneObject)
    {
        const float seconds = 0.24f;
        var renderer = sceneObject.GetInChildren<MeshRenderer>(withInactive: true)!;
        var transform = renderer.Transform;
        var middle = renderer.Mesh.Bounds.Center;
        var position = transform.LocalPosition;
        var scale = transform.LocalScale;

        var offset = Vector3.Transform(middle * scale, transform.LocalRotation);
        Change.Value(1f, 0.01f, seconds, size =>
        {
            transform.LocalScale = scale * size;
            transform.LocalPosition = position + offset * (1 - size);
        }).Eased(Ease.InBack).EndWith(sceneObject).OnComplete(() =>
        {
            sceneObject.Active = false;
            transform.LocalPosition = position;
            transform.LocalScale = scale;
        });
    }
}
