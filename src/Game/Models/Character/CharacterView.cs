using System.Numerics;
using Engine.Composition;
using Engine.Scenes;
using Game.EcsCore;
using Game.ObjectComponents;
using Game.ObjectComponents.Buildings;
using Game.Services.Vfx.Impls;

namespace Game.Models.Character;

public partial class CharacterView : EntityView
{
    /// <summary>The kind of the unit.</summary>
    public CharacterData? CharacterData { get; init; }

    /// <summary>The unit is the hero whom the player steers.</summary>
    public bool IsMainPlayer { get; set; }

    /// <summary>The tower that the unit stands on.</summary>
    public OcBuildingTarget? OcBuildingTarget { get; private set; }

    /// <summary>What a blow does to trees, rocks and the like.</summary>
    public float DamageObjects { get; private set; }

    /// <summary>From 0, standing, to 1, at its full speed.</summary>
    public float CurrentNormalizedSpeed { get; set; }

    /// <summary>Where numbers about the unit rise.</summary>
    public Transform? IndicatorSpawnPoint { get; init; }

    public Vector3 GetIndicatorSpawnPoint() => (IndicatorSpawnPoint ?? Transform).Position;

    public void SetDamageObjects(float value) => DamageObjects = value;

    public void SetOcBuildingTarget(OcBuildingTarget target) => OcBuildingTarget = target;

    public void CreateEntity(GameContext gameContext, Container container)
    {
        var entity = gameContext.CreateEntity();
        entity.AddTransform(Transform);
        entity.AddCharacterView(this);
        if (Object.GetInChildren<VfxContainerView>(withInactive: true) is { } vfxContainer)
            entity.AddVfxContainer(vfxContainer);
        entity.IsPlayer = IsMainPlayer;
        Link(entity);
        Object.JoinRoles(entity, container);
    }

    protected override void OnUnsubscribe()
    {
        // The next hero may be there before this entity is gone, and there is only one.
        Entity.IsPlayer = false;
        base.OnUnsubscribe();
    }
}
