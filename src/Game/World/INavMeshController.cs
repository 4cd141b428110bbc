namespace Game.World;

/// <summary>Keeps the ground that units walk on in step with what stands on it.</summary>
public interface INavMeshController
{
    void BuildNavMesh(Action? complete, bool shouldSkipFrame);

    /// <summary>Many requests of one frame are one update.</summary>
    void UpdateNavMeshOnNextFrame();

    void UpdateNavMeshNow(bool fireSignal, Action? complete = null);
}
