namespace Game.World;

/// <summary>Updates the navigation mesh when obstacles appear or disappear.</summary>
public interface INavMeshController
{
    void BuildNavMesh(Action? complete, bool shouldSkipFrame);

    /// <summary>Several calls in the same frame cause a single update.</summary>
    void UpdateNavMeshOnNextFrame();

    void UpdateNavMeshNow(bool fireSignal, Action? complete = null);
}
