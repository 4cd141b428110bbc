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

namespace Game.Components.Characters;

/// <summary>
/// Holds the data classes that a GameEntity carries for characters: each wraps a single reference,
/// null until the entity's New method for that component assigns it.
/// </summary>
public sealed class CharacterCounterTraderComponent : IComponent
{
    public CcCounterTrader Data = null!;
}

public sealed class CharacterResourceHarvestComponent : IComponent
{
    public CcResourceHarvest Data = null!;
}

public sealed class CharacterResourceTransporterComponent : IComponent
{
    public CcResourceTransporter Data = null!;
}

public sealed class CharacterSellerComponent : IComponent
{
    public CcSeller Data = null!;
}

public sealed class CharacterTraderComponent : IComponent
{
    public CcTrader Data = null!;
}

public sealed class CharacterViewComponent : IComponent
{
    /// <summary>
    /// The one wrapper here that names its field Value instead of Data, so readers write
    /// entity.CharacterView.Value.
    /// </summary>
    public CharacterView Value = null!;
}

/// <summary>
/// Ends in Select, while the payload type and the building counterpart say Selector.
/// </summary>
public sealed class CharacterWeaponSelectComponent : IComponent
{
    public CcWeaponSelector Data = null!;
}
