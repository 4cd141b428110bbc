using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Units;

/// <summary>
/// People and hens whom nobody sees are switched off: however many live on a holm, only those in the picture cost anything.
/// </summary>
internal sealed class AwakeInSight(IReadOnlyList<SceneObject> living) : SceneComponent
{
    /// <summary>Units round somebody that hold all of him, with his shadow, and a little more for whoever is leaving.</summary>
    private const float Reach = 2.5f, Leaving = 4;

    /// <summary>Units from the camera: from there on he would be a dot.</summary>
    private const float Farthest = 45;

    protected override void OnUpdate()
    {
        var view = Loop.Module<MainCamera>().View;
        var sight = new Frustum(view.ViewProjection);
        foreach (var one in living)
        {
            var place = one.Transform.Position;
            one.Active = Vector3.DistanceSquared(place, view.Position) < Farthest * Farthest
                && sight.Touches(place, one.Active ? Leaving : Reach);
        }
    }
}
