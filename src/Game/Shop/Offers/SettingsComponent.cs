/*
 * Holds an offer's configured data on its entity; Value is null until whoever adds the component
 * sets it.
 */
namespace Game.Shop;

public sealed class SettingsComponent : IComponent
{
    public OfferVo Value = null!;

    public override string ToString() => "Settings";
}
