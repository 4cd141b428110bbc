using Engine.Scenes;

namespace Game.Models.Weapons;

/// <summary>The model of a weapon in a hand or on a mount.</summary>
public class WeaponView : SceneComponent;
