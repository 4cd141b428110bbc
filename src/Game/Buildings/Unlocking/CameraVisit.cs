namespace Game.Buildings;

/// <summary>A place that the camera visits, with callbacks for the visit. Each callback is called once.</summary>
/// <param name="GetPosition">Returns the position. Called when the camera starts to move.</param>
/// <param name="StaySeconds">Seconds that the camera stays there.</param>
internal sealed record CameraVisit(Func<Vector3> GetPosition, float StaySeconds)
{
    private readonly CallbackList _arrivalCallbacks = new();
    private readonly CallbackList _revealCallbacks = new();

    /// <summary>Adds a callback for the arrival of the camera.</summary>
    public CameraVisit OnArrival(Action? callback)
    {
        _arrivalCallbacks.Add(callback);
        return this;
    }

    /// <summary>Adds a callback for the middle of the stay, when the player has seen the place.</summary>
    public CameraVisit OnReveal(Action? callback)
    {
        _revealCallbacks.Add(callback);
        return this;
    }

    public void Arrive() => _arrivalCallbacks.InvokeAll();

    public void Reveal() => _revealCallbacks.InvokeAll();

    /// <summary>Calls the remaining callbacks of an interrupted visit, since the level depends on what they do.</summary>
    public void Finish()
    {
        Arrive();
        Reveal();
    }
}
