namespace Game.ObjectComponents.Characters;

public class CcTrader : ObjectComponent
{
    /// <summary>What he buys is multiplied by this.</summary>
    public float PurchaseMult { get; set; } = 1;

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterTrader(this);
    }
}
