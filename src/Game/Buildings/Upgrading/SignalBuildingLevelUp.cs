namespace Game.Buildings;

/// <summary>
/// For whoever watches buildings of any kind; the role of a building listens to that one's own streams. With IsRestore the
/// level comes from the saved game, which is over with <see cref="World.SignalLevelStart"/>.
/// </summary>
public readonly record struct SignalBuildingLevelUp(BuildingView Building, bool IsRestore);
