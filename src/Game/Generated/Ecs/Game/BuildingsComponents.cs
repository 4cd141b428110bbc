// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Cameras;
using Engine.Entities;
using Engine.Physics;
using Engine.Scenes;
using Game.Battle;
using Game.Buildings;
using Game.Effects;
using Game.Harvest;
using Game.Rewards;
using Game.Trade;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;
using Game.World;

namespace Game.Components.Buildings;

/// <summary>
/// Holds the data classes that a GameEntity carries for buildings, plain containers without
/// behaviour. Most wrap one reference to an Oc object, and a few keep run-time state beside it,
/// such as a timer or a flag. GameEntity creates them in its New methods, fills the fields there
/// and stores them under the slot that GameComponentsLookup gives the class. The null! initialisers
/// only quiet the compiler: such a field is null until the entity assigns it. A new class needs a
/// matching constant, name and type entry in the lookup.
/// </summary>
public sealed class BallistaComponent : IComponent
{
    public OcBallista Data = null!;
}

public sealed class BuildingAttackComponent : IComponent
{
    public OcBuildingAttack Data = null!;
    /// <summary>
    /// Belongs to this component, so entities whose components share one Data object still keep
    /// separate timers.
    /// </summary>
    public float AttackTimer;
}

public sealed class BuildingCharacterLevelComponent : IComponent
{
    public OcBuildingCharacterLevel Data = null!;
}

public sealed class BuildingCharacterUpgradeComponent : IComponent
{
    public OcCharacterUpgrade Data = null!;
}

public sealed class BuildingCollectionZoneComponent : IComponent
{
    public OcCollectionZone Data = null!;
}

public sealed class BuildingInfoComponent : IComponent
{
    public OcBuildingInfo Data = null!;
}

/// <summary>
/// Lacks the Component suffix that the other classes here have; the lookup's type table and the
/// entity's cast use this exact name.
/// </summary>
public sealed class BuildingSquadRepair : IComponent
{
    public OcSquadRepair Data = null!;
}

public sealed class BuildingTargetComponent : IComponent
{
    public OcBuildingTarget Data = null!;
}

public sealed class BuildingViewComponent : IComponent
{
    /// <summary>
    /// Shares its name with its type and with the entity's property, so the view is reached as
    /// entity.BuildingView.BuildingView.
    /// </summary>
    public BuildingView BuildingView = null!;
}

public sealed class BuildingWeaponSelectorComponent : IComponent
{
    public OcWeaponSelector Data = null!;
}

public sealed class BuildTriggerComponent : IComponent
{
    public OcBuildTrigger Data = null!;
}

public sealed class CashierComponent : IComponent
{
    public OcCashier Data = null!;
}

public sealed class CastleComponent : IComponent
{
    public OcCastle Data = null!;
}

public sealed class CastleExpandMainComponent : IComponent
{
    public OcCastleExpandMain Data = null!;
}

public sealed class CastleMainLevelComponent : IComponent
{
    public OcCastleMainLevel Data = null!;
}

public sealed class CounterComponent : IComponent
{
    public OcCounter Data = null!;
}

public sealed class ForgeZoneComponent : IComponent
{
    public OcForgeZone Data = null!;
    /// <summary>
    /// A plain flag beside Data; writing it directly changes the stored component without a call to
    /// ReplaceForgeZone.
    /// </summary>
    public bool CanProduce;
}

public sealed class HireRecruitsComponent : IComponent
{
    public OcHireRecruits Data = null!;
}

public sealed class InteractiveObjectExtendProcessComponent : IComponent
{
    /// <summary>
    /// The wrapped type has the component's name without the suffix and, unlike most here, no Oc
    /// prefix.
    /// </summary>
    public InteractiveObjectExtendProcess Data = null!;
}

public sealed class OpenIslandComponent : IComponent
{
    public OcOpenIsland Data = null!;
}

public sealed class OverrideInteractiveObjectsComponent : IComponent
{
    public OcOverrideInteractiveObjects Data = null!;
}

public sealed class ProduceZoneComponent : IComponent
{
    /// <summary>
    /// The payload type is OcProduce, shorter than the component's name, so a search for
    /// OcProduceZone finds nothing.
    /// </summary>
    public OcProduce Data = null!;
}

public sealed class ProductionCounterTraderBotComponent : IComponent
{
    public OcProductionCounterTraderBot Data = null!;
}

public sealed class ProductionCurrencyComponent : IComponent
{
    public OcProductionCurrency Data = null!;
    /// <summary>
    /// Copied by value in CopyProductionCurrencyTo, so source and copy change independently
    /// afterwards.
    /// </summary>
    public float AccumulatedTime;
    /// <summary>
    /// May be null, as its type says, so a reader must test it. Data makes no such allowance and is
    /// expected to be set.
    /// </summary>
    public Collider? Collider;
}

public sealed class ProductionResourcesBotComponent : IComponent
{
    public OcProductionResourcesBot Data = null!;
}

public sealed class ProductionResourcesTransportBotComponent : IComponent
{
    /// <summary>
    /// The payload is OcProductionTransporterBot, while the component and its slot say
    /// ResourcesTransportBot.
    /// </summary>
    public OcProductionTransporterBot Data = null!;
}

public sealed class ProductionSellerBotComponent : IComponent
{
    public OcProductionSellerBot Data = null!;
}

public sealed class ProductionTraderBotComponent : IComponent
{
    public OcProductionTraderBot Data = null!;
}

public sealed class ResourceConverterComponent : IComponent
{
    public OcResourceConverter Data = null!;
}

public sealed class ResourceExchangerComponent : IComponent
{
    public OcResourceExchanger Data = null!;
}

public sealed class ResourceRecipesComponent : IComponent
{
    public OcResourceRecipes Data = null!;
}

public sealed class ResourcesDestroyByLevelUpComponent : IComponent
{
    public OcResourcesDestroyByLevelUp Data = null!;
}

public sealed class ResourcesDisposeComponent : IComponent
{
    public OcResourcesDispose Data = null!;
}

public sealed class RwBotHiringComponent : IComponent
{
    public OcRwBotHiring Data = null!;
}

public sealed class RwCardComponent : IComponent
{
    public OcRwCard Data = null!;
}

public sealed class RwChestComponent : IComponent
{
    public OcRwChest Data = null!;
}

public sealed class RwWeaponComponent : IComponent
{
    public OcRwWeapon Data = null!;
}

public sealed class SetBotAllowedResourcesFromBuildingLevelComponent : IComponent
{
    public OcSetBotAllowedResourcesFromBuildingLevel Data = null!;
}

public sealed class SetBotDamageFromBuildingLevelComponent : IComponent
{
    public OcSetBotDamageFromBuildingLevel Data = null!;
}

public sealed class SetBotPurchaseMultFromBuildingLevelComponent : IComponent
{
    public OcSetBotPurchaseMultFromBuildingLevel Data = null!;
}

public sealed class TownHallComponent : IComponent
{
    public OcTownHall Data = null!;
}

public sealed class TradeTentComponent : IComponent
{
    public OcTradeTent Data = null!;
}

public sealed class UnitUpgradeComponent : IComponent
{
    public OcUnitUpgrade Data = null!;
}

public sealed class UnlockBuildingByDestroyResourcesComponent : IComponent
{
    /// <summary>
    /// Named Value where the other Oc wrappers here use Data, so code for this component must read
    /// Value.
    /// </summary>
    public OcUnlockBuildingByDestroyResources Value = null!;
}

public sealed class UnlockByCastleLevelUpComponent : IComponent
{
    public OcUnlockByCastleLevelUp Data = null!;
}

public sealed class UpgradeByCastleLevelUpComponent : IComponent
{
    public OcUpgradeByCastleLevelUp Data = null!;
}

public sealed class UpgradeTriggerComponent : IComponent
{
    public OcUpgradeTrigger Data = null!;
}

public sealed class WarehouseComponent : IComponent
{
    public OcWarehouse Data = null!;
}

public sealed class WeaponTargetComponent : IComponent
{
    public OcWeaponTarget Data = null!;
}
