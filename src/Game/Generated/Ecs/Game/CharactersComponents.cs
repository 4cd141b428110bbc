// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Cameras;
using Engine.Entities;
using Engine.Physics;
using Engine.Scenes;
using Game.Models.Buildings;
using Game.Models.Character;
using Game.Models.GameZones;
using Game.ObjectComponents.Buildings;
using Game.ObjectComponents.Characters;
using Game.Services.Vfx.Impls;
using Libs.OpenUI;

namespace Game.Components.Characters;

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
    public CharacterView Value = null!;
}

public sealed class CharacterWeaponSelectComponent : IComponent
{
    public CcWeaponSelector Data = null!;
}
