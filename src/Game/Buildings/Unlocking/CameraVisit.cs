namespace Game.Buildings;

/// <summary>A place that the camera shows to the player, and what happens there. Each of it happens once.</summary>
/// <param name="Place">Asked for when the camera sets out.</param>
/// <param name="Stay">Seconds.</param>
internal sealed record CameraVisit(Func<Vector3> Place, float Stay)
{
    private readonly Waiting _arrived = new();
    private readonly Waiting _revealed = new();

    /// <summary>When the camera has arrived.</summary>
    public CameraVisit OnArrival(Action? call)
    {
        _arrived.Add(call);
        return this;
    }

    /// <summary>When half of the stay is over, and the player is looking.</summary>
    public CameraVisit OnReveal(Action? call)
    {
        _revealed.Add(call);
        return this;
    }

    public void Arrive() => _arrived.Tell();

    public void Reveal() => _revealed.Tell();

    /// <summary>Somebody else takes the camera: what the player would have seen must be there all the same.</summary>
    public void Finish()
    {
        Arrive();
        Reveal();
    }
}
