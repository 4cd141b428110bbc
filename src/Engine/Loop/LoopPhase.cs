namespace Engine.Loop;

/// <summary>The steps of a frame, in the order in which they run.</summary>
public enum LoopPhase
{
    /// <summary>Window events become input and application events.</summary>
    Input,

    /// <summary>Work from other threads continues, every await included.</summary>
    Continue,

    Start,
    Zones,

    /// <summary>Runs as often as fixed steps are due: not at all, once or several times.</summary>
    Fixed,

    /// <summary>Component updates.</summary>
    Update,

    /// <summary>Next-frame and timed calls.</summary>
    Timers,
    Streams,
    Tweens,

    /// <summary>Container ticks, in binding order.</summary>
    Tick,
    Agents,

    /// <summary>State animators advance and raise their events.</summary>
    Animators,
    LateUpdate,
    Clips,

    /// <summary>Container late ticks, in binding order.</summary>
    LateTick,
    Cameras,
    Layout,
    Destroy,
    Draw,
    EndOfFrame,
}
