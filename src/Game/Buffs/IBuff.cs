namespace Game.Buffs;

/// <summary>What a type of buff does. One object serves all buffs of its type.</summary>
public interface IBuff
{
    EBuffType Type { get; }

    void OnInit(BuffEntity buff);

    /// <summary>In every frame.</summary>
    void OnExecute(BuffEntity buff);

    void OnComplete(BuffEntity buff);
}
