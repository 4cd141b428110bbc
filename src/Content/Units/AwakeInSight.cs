using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Units;

/// <summary>
/// People and hens whom nobody sees are switched off, and far ones throw no shadows: however many live on a holm, only those
/// cost anything whom one looks at.
/// </summary>
internal sealed class AwakeInSight(IReadOnlyList<SceneObject> living) : SceneComponent
{
    /// <summary>Units round somebody that hold all of him, with his shadow, and a little more for whoever is leaving.</summary>
    private const float Reach = 2.5f, Leaving = 4;

    /// <summary>Units from the camera: from there on nobody misses a shadow, or the whole man.</summary>
    private const float FarthestShadow = 27, Farthest = 38;

    private readonly List<List<MeshRenderer>> _shadows = [];

    protected override void OnStart() => _shadows.AddRange(living.Select(static one =>
        one.GetAllInChildren<MeshRenderer>(withInactive: true).FindAll(static part => part.CastsShadow)));

    protected override void OnUpdate()
    {
        var view = Loop.Module<MainCamera>().View;
        var sight = new Frustum(view.ViewProjection);
        for (var i = 0; i < living.Count; i++)
        {
            var one = living[i];
            var place = one.Transform.Position;
            var distance = Vector3.Distance(place, view.Position);
            one.Active = distance < Farthest && sight.Touches(place, one.Active ? Leaving : Reach);
            foreach (var part in _shadows[i])
                part.CastsShadow = distance < FarthestShadow;
        }
    }
}
