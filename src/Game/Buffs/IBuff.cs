using Game.Saves;

namespace Game.Buffs;

/// <summary>Implements a type of buff. A single instance handles all buffs of the type.</summary>
public interface IBuff
{
    EBuffType Type { get; }

    void OnInit(BuffEntity buff);

    /// <summary>Called in every frame.</summary>
    void OnExecute(BuffEntity buff);

    void OnComplete(BuffEntity buff);
}
