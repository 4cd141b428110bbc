/*
 * Builds the home view and moves one camera of its own along the wide flights, then around each
 * plot of the island.
 */
using Content.Levels;

namespace Showcase.Levels;

/// <summary>The camera flights that are shown while the player rests at home.</summary>
public sealed class RestFlights : Exhibit
{
    private const float Seconds = 5;

    private readonly VirtualCamera _camera = new() { Priority = 1 };

    public override string Group => "Levels";

    public override float PictureAfter => 3;

    public override void Build(Scene scene)
    {
        new HomeView().Build(scene);
        scene.Add(new SceneObject("Flight") { Components = { _camera } });
        // The first flight starts at once, so the picture after 3 of its 5 seconds shows it at 0.6
        // of its way.
        Fly(HomeFlights.Wide[0]);
    }

    public override IEnumerable<ExhibitStep> Steps()
    {
        foreach (var (number, flight) in HomeFlights.Wide.Index())
            yield return new ExhibitStep($"Wide {number}", () => Fly(flight), Seconds);
        foreach (var (id, position) in HomeIsland.Plots)
            yield return new ExhibitStep(id, () => Fly(CameraFlight.Around(HomeIsland.Landscape.OnGround(position), 4)), Seconds);
    }

    /// <summary>
    /// Each step lasts as long as its flight, which runs evenly from 0 to 1.
    /// </summary>
    private void Fly(CameraFlight flight) => Change.Value(0f, 1f, Seconds, time => flight.ApplyTo(_camera, time))
        .Eased(Ease.Linear).For(_camera).EndWith(_camera);
}
