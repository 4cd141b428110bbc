using Engine.Scenes;

namespace Game.Models.Character;

/// <summary>Turns the events of a body's clips into what happens in the game.</summary>
public class AnimationHelper : SceneComponent;
