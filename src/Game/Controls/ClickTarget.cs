using Game.Units;
using Game.World;

namespace Game.Controls;

/// <param name="Zone">The trigger zone that the hero goes to for this object.</param>
internal sealed record ClickTarget(SceneComponent Target, float Height, float Radius, TriggerZone? Zone)
{
    /// <returns>Null while the object can't be clicked.</returns>
    public static ClickTarget? Of(IClickable clickable)
    {
        if (clickable.VisiblePart is not { } visiblePart)
            return null;

        var target = new ClickTarget(visiblePart, clickable.ClickArea.Height, clickable.ClickArea.Radius, clickable.Zone);

        // People are invisible while their feet are below the lower edge of the screen.
        return visiblePart is CharacterView && target.Meshes.Count == 0 ? null : target;
    }

    public List<MeshRenderer> Meshes { get; } =
        Target.Object.GetAllInChildren<MeshRenderer>().FindAll(static part => part.IsMostlyVisible);

    /// <summary>
    /// Order in which objects under the pointer are chosen. Small ones, such as chests and coins, may be partly covered.
    /// Neighbours come last, since they often walk in front of something else.
    /// </summary>
    public int Priority => Target switch { CharacterView { IsBot: true } => 2, TriggerZone or CharacterView => 1, _ => 0 };

    public bool IsSmall => Priority == 0;

    /// <summary>Position where the object is seen. The bodies of units can step aside.</summary>
    private Vector3 VisiblePosition =>
        Target is CharacterView { Body: { } body } ? body.Position : Target.Transform.Position;

    /// <returns>Distance from the camera, or <see cref="float.MaxValue"/> if the pointer misses the object.</returns>
    public float DistanceFrom(CameraView view, Vector3 direction)
    {
        // Distance at which the view ray passes the object most closely, seen from above.
        var offset = VisiblePosition - view.Position;
        var flatDirection = new Vector2(direction.X, direction.Z);
        var distance = Vector2.Dot(new Vector2(offset.X, offset.Z), flatDirection) / flatDirection.LengthSquared();
        var clickedOffset = direction * distance - offset;

        // Clicks on the ground in front of the object and behind it count too, within its radius.
        var groundRadius = Radius * -direction.Y / flatDirection.Length();
        if (distance <= 0 || clickedOffset.Y <= -groundRadius || clickedOffset.Y >= MathF.Max(Height, groundRadius)
            || new Vector2(clickedOffset.X, clickedOffset.Z).Length() >= Radius)
        {
            return float.MaxValue;
        }

        return distance;
    }
}
