using Game.World;

namespace Game.Units;

/// <param name="Mark">Where he goes for it.</param>
internal sealed record ClickTarget(SceneComponent Thing, float Height, float Radius, TriggerZone? Mark)
{
    /// <returns>Null while there is nothing to do with it.</returns>
    public static ClickTarget? Of(IClickable thing) =>
        thing.Look is { } look ? new ClickTarget(look, thing.Reach.Height, thing.Reach.Radius, thing.Mark) : null;

    public List<MeshRenderer> Looks { get; } =
        Thing.Object.GetAllInChildren<MeshRenderer>().FindAll(static part => part.IsThere);

    public bool IsSmall => Thing is not (TriggerZone or CharacterView);

    /// <returns>From the eye; the greatest number if the pointer misses it.</returns>
    public float DistanceFrom(CameraView view, Vector3 sight)
    {
        var (foot, flat) = (Thing.Transform.Position, new Vector2(sight.X, sight.Z));
        var way = foot - view.Position;
        var distance = Vector2.Dot(new Vector2(way.X, way.Z), flat) / flat.LengthSquared();
        var passed = sight * distance - way;
        // Before and behind its foot one clicks on it as well, as far as it reaches.
        var reach = Radius * -sight.Y / flat.Length();
        if (distance <= 0 || passed.Y <= -reach || passed.Y >= MathF.Max(Height, reach)
            || new Vector2(passed.X, passed.Z).Length() >= Radius)
            return float.MaxValue;
        return distance;
    }
}
