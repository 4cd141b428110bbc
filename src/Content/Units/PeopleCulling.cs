namespace Content.Units;

/// <summary>
/// Deactivates people and hens that aren't visible, and the shadows of distant ones. The cost then depends on what is seen,
/// and not on how many there are.
/// </summary>
internal sealed class PeopleCulling(IReadOnlyList<SceneObject> living) : SceneComponent
{
    /// <summary>
    /// Radius of a person with the shadow, in world units. The second value applies to those who are active, so that they
    /// don't switch back and forth.
    /// </summary>
    private const float Radius = 2.5f, ActiveRadius = 4;

    /// <summary>Maximum distance to the camera in world units, for shadows and for the people themselves.</summary>
    private const float MaxShadowDistance = 27, MaxDistance = 42;

    /// <summary>Number of visible people above which the maximum distance is reduced, and below which it is increased.</summary>
    private const int MaxPeople = 12, MinPeople = 9;

    /// <summary>Speed at which the maximum distance changes, in world units per second.</summary>
    private const float RangeSpeed = 8;

    private readonly List<List<MeshRenderer>> _shadows = [];
    private float _range = MaxDistance;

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
            one.Active = distance < _range && camera.Sees(place, one.Active ? ActiveRadius : Radius);
            if (!one.Active)
                continue;

            foreach (var part in _shadows[i])
                part.CastsShadow = distance < MaxShadowDistance;

            // Hens cast no shadows and aren't counted.
            people += _shadows[i].Count > 0 ? 1 : 0;
        }

        var step = people > MaxPeople ? -RangeSpeed : people < MinPeople ? RangeSpeed : 0;
        _range = Math.Clamp(_range + step * Clock.Delta, MaxShadowDistance, MaxDistance);
    }
}
