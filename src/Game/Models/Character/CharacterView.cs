using Game.EcsCore;

namespace Game.Models.Character;

public class CharacterView : EntityView;
