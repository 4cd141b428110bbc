using System.Numerics;
using Content.Effects;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>What lies on the ground is seen as a whole, or not at all: the edge of the picture cuts off nobody's head.</summary>
/// <param name="radius">Units from its middle to its rim.</param>
/// <param name="middle">Seen from the object.</param>
internal sealed class WholeOrGone(float radius, Vector3 middle = default) : SceneComponent
{
    private List<MeshRenderer> _parts = [];

    /// <summary>Soot beside nothing that has burnt would be taken for somebody's shadow.</summary>
    private List<Stain> _stains = [];

    protected override void OnStart() =>
        (_parts, _stains) = (Object.GetAllInChildren<MeshRenderer>(), Object.GetAllInChildren<Stain>());

    protected override void OnLateUpdate()
    {
        var isWhole = !IsCut(Loop.Module<MainCamera>().View, Transform.TransformPoint(middle), radius);
        foreach (var part in _parts)
            part.Presence = isWhole ? 1 : 0;
        foreach (var stain in _stains)
            stain.Enabled = isWhole;
    }

    /// <returns>Whether the lower edge or a side of the picture goes through it, or it is beyond.</returns>
    private static bool IsCut(CameraView view, Vector3 place, float radius)
    {
        var right = Vector3.Transform(new Vector3(radius, 0, 0), view.Heading);
        var seen = view.WorldToScreen(place);
        var half = view.WorldToScreen(place + right).X - seen.X;
        return seen.Z <= 0 || seen.Y < half || seen.X < half || seen.X > view.ScreenSize.X - half;
    }
}
