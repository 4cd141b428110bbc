namespace Game.ObjectComponents.Characters;

public class CcTrader : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddCharacterTrader(this);
    }
}
