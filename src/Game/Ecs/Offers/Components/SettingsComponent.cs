/*
 * Gives an offer entity its OfferVo, whose contents the text omits.
 */
using Engine.Entities;
using Game.Models.Offers;

namespace Game.Ecs.Offers.Components;

public sealed class SettingsComponent : IComponent
{
    public OfferVo Value = null!;

    public override string ToString() => "Settings";
}
