using Engine.Loop;
using Engine.Scenes;

namespace Game.Units;

/// <summary>Knows the hero, for all that keeps an eye on him. With other clothes he is made anew.</summary>
public sealed class HeroOnStage : LoopModule
{
    /// <summary>Null while there is none.</summary>
    public SceneObject? Hero =>
        field.Exists() ? field : field = Loop.Stage.FindWithTag(CharactersHelper.MainPlayerTag);
}
