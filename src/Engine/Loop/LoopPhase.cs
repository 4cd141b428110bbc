namespace Engine.Loop;

/// <summary>The phases of a frame, in the order in which they run.</summary>
public enum LoopPhase
{
    /// <summary>Window events are turned into input and application events.</summary>
    Input,

    /// <summary>Work from other threads is done, and everything that was awaited continues.</summary>
    Continue,

    Start,

    /// <summary>Trigger zones notice what has entered or left them.</summary>
    Zones,

    /// <summary>Runs as often as fixed steps are due: once, several times or not at all.</summary>
    Fixed,

    /// <summary>Component updates.</summary>
    Update,

    /// <summary>Calls for the next frame and timed calls.</summary>
    Timers,

    /// <summary>Timers and frames of reactive streams.</summary>
    Streams,
    Tweens,

    /// <summary>Container ticks, in binding order.</summary>
    Tick,

    /// <summary>Units move along their paths on the walkable ground.</summary>
    Agents,

    /// <summary>State animators and clip players advance, and raise their events.</summary>
    Animators,
    LateUpdate,

    /// <summary>Scheduled animation clips advance.</summary>
    Clips,

    /// <summary>Container late ticks, in binding order.</summary>
    LateTick,
    Cameras,
    Layout,
    Destroy,
    Draw,
    EndOfFrame,
}
