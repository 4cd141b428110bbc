namespace Content.Units;

/// <summary>
/// People and hens whom nobody sees are switched off, and far ones throw no shadows: however many live on a holm, only those
/// cost anything whom one looks at.
/// </summary>
internal sealed class AwakeInSight(IReadOnlyList<SceneObject> living) : SceneComponent
{
    /// <summary>
    /// Units round somebody that hold all of him, with his shadow, and a little more for whoever is leaving.
    /// </summary>
    private const float Reach = 2.5f, Leaving = 4;

    /// <summary>Units from the camera: from there on nobody misses a shadow, or the whole man.</summary>
    private const float FarthestShadow = 27, Farthest = 42;

    /// <summary>So many people are enough. Where more are in the picture, the farthest stay away.</summary>
    private const int Crowd = 12, Few = 9;

    /// <summary>Units a second by which the eye reaches nearer or farther, until the number is right.</summary>
    private const float Pace = 8;

    private readonly List<List<MeshRenderer>> _shadows = [];
    private float _range = Farthest;

    protected override void OnStart() => _shadows.AddRange(living.Select(static one =>
        one.GetAllInChildren<MeshRenderer>(withInactive: true).FindAll(static part => part.CastsShadow)));

    protected override void OnUpdate()
    {
        var camera = Loop.Module<MainCamera>();
        var eye = camera.View.Position;
        var people = 0;
        for (var i = 0; i < living.Count; i++)
        {
            var one = living[i];
            var place = one.Transform.Position;
            var distance = Vector3.Distance(place, eye);
            one.Active = distance < _range && camera.Sees(place, one.Active ? Leaving : Reach);
            if (!one.Active)
                continue;
            foreach (var part in _shadows[i])
                part.CastsShadow = distance < FarthestShadow;
            // Hens throw none, and don't count.
            people += _shadows[i].Count > 0 ? 1 : 0;
        }

        var step = people > Crowd ? -Pace : people < Few ? Pace : 0;
        _range = Math.Clamp(_range + step * Clock.Delta, FarthestShadow, Farthest);
    }
}
