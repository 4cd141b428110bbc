/*
 * Carries an entity's stay-to-collect settings and progress for DestroyWhenPlayerStayTimeSystem.
 */
using Game.Entities;

namespace Game.Harvest;

public sealed class DestroyWhenPlayerStayTimeComponent : EpComponent<DestroyWhenPlayerStayTimeValues>
{
    public override string ToString() => "DestroyWhenPlayerStayTime";
}
