namespace Game.World;

/// <summary>Updates the navigation mesh when obstacles appear or disappear.</summary>
public interface INavMeshController
{
    /// <summary>Bakes the mesh at the start of a level. If that has already been done, it is only updated.</summary>
    /// <param name="complete">
    /// Called when the mesh is baked. If it is only updated, this is called before, since updates finish later in the frame.
    /// </param>
    /// <param name="shouldSkipFrame">Whether to wait until the next frame.</param>
    void BuildNavMesh(Action? complete, bool shouldSkipFrame);

    /// <summary>Several calls in the same frame cause a single update.</summary>
    void UpdateNavMeshOnNextFrame();

    /// <param name="fireSignal">Whether <see cref="SignalReBuildNavMesh"/> is raised after the update.</param>
    void UpdateNavMeshNow(bool fireSignal, Action? complete = null);
}
