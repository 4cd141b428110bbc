namespace Content.Units;

/// <summary>
/// Deactivates people and hens that aren't visible, and the shadows of distant ones. The cost then depends on what is seen,
/// and not on how many there are.
/// </summary>
internal sealed class PeopleCulling(IReadOnlyList<SceneObject> objects) : SceneComponent
{
    /// <summary>Radius of a person with the shadow, in world units.</summary>
    private const float Radius = 2.5f;

    /// <summary>
    /// Radius of a person who is active, in world units. It is larger, so that people don't switch back and forth.
    /// </summary>
    private const float ActiveRadius = 4;

    /// <summary>
    /// Maximum distance between the camera and people with shadows, in world units. Visible people within it are always
    /// active.
    /// </summary>
    private const float MaxShadowDistance = 27;

    /// <summary>Maximum distance between the camera and active people, in world units.</summary>
    private const float MaxDistance = 42;

    /// <summary>Number of visible people above which the maximum distance is reduced.</summary>
    private const int MaxPeople = 12;

    /// <summary>Number of visible people below which the maximum distance is increased.</summary>
    private const int MinPeople = 9;

    /// <summary>Speed at which the maximum distance changes, in world units per second.</summary>
    private const float RangeSpeed = 8;

    private readonly List<List<MeshRenderer>> _shadows = [];
    private float _maxDistance = MaxDistance;

    protected override void OnStart() => _shadows.AddRange(objects.Select(static sceneObject =>
        sceneObject.GetAllInChildren<MeshRenderer>(withInactive: true).FindAll(static part => part.CastsShadow)));

    protected override void OnUpdate()
    {
        var camera = Loop.Module<MainCamera>();
        var cameraPosition = camera.View.Position;
        var activePeople = 0;
        for (var i = 0; i < objects.Count; i++)
        {
            var sceneObject = objects[i];
            var position = sceneObject.Transform.Position;
            var distance = Vector3.Distance(position, cameraPosition);
            sceneObject.Active = distance < _maxDistance && camera.Sees(position, sceneObject.Active ? ActiveRadius : Radius);
            if (!sceneObject.Active)
                continue;

            foreach (var part in _shadows[i])
                part.CastsShadow = distance < MaxShadowDistance;

            // Hens cast no shadows and aren't counted.
            if (_shadows[i].Count > 0)
                activePeople++;
        }

        var speed = activePeople switch
        {
            > MaxPeople => -RangeSpeed,
            < MinPeople => RangeSpeed,
            _ => 0,
        };
        _maxDistance = Math.Clamp(_maxDistance + speed * Clock.Delta, MaxShadowDistance, MaxDistance);
    }
}
