namespace Game.Models.Buildings;

/// <summary>The stand with a weapon to try.</summary>
public sealed class RwWeaponLevelView : LevelViewSelfLogic;
