using System.Numerics;

namespace Game.Controllers.Cameras;

/// <summary>A place that the camera shows to the player, and what happens there. Each of it happens once.</summary>
/// <param name="Place">Asked for when the camera sets out.</param>
/// <param name="Stay">Seconds.</param>
internal sealed record CameraVisit(Func<Vector3> Place, float Stay)
{
    /// <summary>The camera has arrived.</summary>
    public Action? Arrived { get; set; }

    /// <summary>Half of the stay is over, and the player is looking.</summary>
    public Action? Revealed { get; set; }

    public void Arrive()
    {
        var call = Arrived;
        Arrived = null;
        call?.Invoke();
    }

    public void Reveal()
    {
        var call = Revealed;
        Revealed = null;
        call?.Invoke();
    }

    /// <summary>Somebody else takes the camera: what the player would have seen must be there all the same.</summary>
    public void Finish()
    {
        Arrive();
        Reveal();
    }
}
