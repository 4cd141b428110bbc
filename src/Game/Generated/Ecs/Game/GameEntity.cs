// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Cameras;
using Engine.Entities;
using Engine.Physics;
using Engine.Scenes;
using Game.Battle;
using Game.Buildings;
using Game.Components.Buildings;
using Game.Components.Characters;
using Game.Effects;
using Game.Entities;
using Game.Harvest;
using Game.Rewards;
using Game.Trade;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;
using Game.World;

/// <summary>
/// Gives typed access to the components of one game entity, on top of the base class's storage by
/// integer slot. For a component with data, the getter casts what the slot holds, Add and Replace
/// build the component in a private New method before handing it to the base, and the Copy methods
/// feed another component's fields into Replace. Player and Destroyed carry no data here and appear
/// as bools backed by shared instances. SubscribeDestroyed registers callbacks in a listener
/// component. CopyComponentTo picks the Copy method by the component's class, so a caller can copy
/// without knowing the type.
/// </summary>
public sealed class GameEntity(EntityId id) : Entity<GameEntity>(id), IDestroyedEntity
{
    /// <summary>
    /// One object marks every destroyed entity. That works because this class treats the marker as
    /// having no data: its presence in the slot is the whole message. The field has the same name
    /// as its type, and C# tells the two apart by context.
    /// </summary>
    public static readonly DestroyedComponent DestroyedComponent = new();
    /// <summary>
    /// Handed to SetFlag by the IsPlayer setter, so this class creates no new marker when the flag
    /// goes on. Per-entity data must not be put in it, since entities with the flag would share it.
    /// </summary>
    public static readonly PlayerComponent PlayerComponent = new();

    /// <summary>
    /// Reads slot 0 and casts. The cast holds because the methods here pair that slot only with
    /// BallistaComponent, so the constant and the class must be changed together. The return type
    /// is not nullable; ask HasBallista first when the component may be absent.
    /// </summary>
    public BallistaComponent Ballista =>
        (BallistaComponent)GetComponent(GameComponentsLookup.Ballista);

    /// <summary>
    /// Looks at the slot only, not at the content: a BallistaComponent whose Data is null would
    /// still count as present.
    /// </summary>
    public bool HasBallista => HasComponent(GameComponentsLookup.Ballista);

    public void RemoveBallista() => RemoveComponent(GameComponentsLookup.Ballista);

    /// <summary>
    /// NewBallista is evaluated as an argument, so the component is created and filled before
    /// AddComponent runs. The base class never gets one from here with Data still waiting to be
    /// assigned.
    /// </summary>
    public void AddBallista(OcBallista newData) =>
        AddComponent(GameComponentsLookup.Ballista, NewBallista(newData));

    /// <summary>
    /// Hands over a component obtained from CreateComponent instead of writing newData into the one
    /// that the slot holds. Writing to Ballista.Data directly would skip ReplaceComponent.
    /// </summary>
    public void ReplaceBallista(OcBallista newData) =>
        ReplaceComponent(GameComponentsLookup.Ballista, NewBallista(newData));

    /// <summary>
    /// Copies into this entity, despite the To in the name: the argument is the source. Only the
    /// reference in Data is passed on, so both components end up with the same OcBallista. A null
    /// argument throws at the read of Data, before anything is replaced.
    /// </summary>
    public void CopyBallistaTo(BallistaComponent copyComponent) =>
        ReplaceBallista(copyComponent.Data);

    /// <summary>
    /// The one place where this class fills a BallistaComponent, used by Add and Replace alike. A
    /// field added to the component must be assigned here too, or it keeps whatever value
    /// CreateComponent returned it with.
    /// </summary>
    private BallistaComponent NewBallista(OcBallista newData)
    {
        // The slot given here must be the one in which the caller stores the result; both are slot
        // 0.
        var component = CreateComponent<BallistaComponent>(GameComponentsLookup.Ballista);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Returns the stored component, not a copy, so a write to BuildingAttack.AttackTimer takes
    /// effect on the entity at once and does not go through ReplaceComponent.
    /// </summary>
    public BuildingAttackComponent BuildingAttack =>
        (BuildingAttackComponent)GetComponent(GameComponentsLookup.BuildingAttack);

    public bool HasBuildingAttack => HasComponent(GameComponentsLookup.BuildingAttack);

    public void RemoveBuildingAttack() => RemoveComponent(GameComponentsLookup.BuildingAttack);

    /// <summary>
    /// The caller chooses the timer's starting value; there is no default and no range check, so 0,
    /// a negative number or NaN is stored as given.
    /// </summary>
    public void AddBuildingAttack(OcBuildingAttack newData, float newAttackTimer) =>
        AddComponent(GameComponentsLookup.BuildingAttack, NewBuildingAttack(newData, newAttackTimer));

    /// <summary>
    /// Sets both fields together. To move the timer from 1.5 to 2 and keep the rest, pass the
    /// current BuildingAttack.Data with 2f.
    /// </summary>
    public void ReplaceBuildingAttack(OcBuildingAttack newData, float newAttackTimer) =>
        ReplaceComponent(GameComponentsLookup.BuildingAttack, NewBuildingAttack(newData, newAttackTimer));

    /// <summary>
    /// Shares Data but copies the timer by value. With a source at 1.5 the new component also
    /// starts at 1.5, and later changes to either timer leave the other alone.
    /// </summary>
    public void CopyBuildingAttackTo(BuildingAttackComponent copyComponent) =>
        ReplaceBuildingAttack(copyComponent.Data, copyComponent.AttackTimer);

    /// <summary>
    /// Assigns both fields on each call, so the result does not depend on what the object from
    /// CreateComponent contained.
    /// </summary>
    private BuildingAttackComponent NewBuildingAttack(OcBuildingAttack newData, float newAttackTimer)
    {
        var component = CreateComponent<BuildingAttackComponent>(GameComponentsLookup.BuildingAttack);
        component.Data = newData;
        component.AttackTimer = newAttackTimer;
        return component;
    }

    /// <summary>
    /// Slot 2. The character upgrade data sits apart in slot 3, and nothing in this class links the
    /// two, so code that needs both must test both.
    /// </summary>
    public BuildingCharacterLevelComponent BuildingCharacterLevel =>
        (BuildingCharacterLevelComponent)GetComponent(GameComponentsLookup.BuildingCharacterLevel);

    public bool HasBuildingCharacterLevel => HasComponent(GameComponentsLookup.BuildingCharacterLevel);

    public void RemoveBuildingCharacterLevel() => RemoveComponent(GameComponentsLookup.BuildingCharacterLevel);

    public void AddBuildingCharacterLevel(OcBuildingCharacterLevel newData) =>
        AddComponent(GameComponentsLookup.BuildingCharacterLevel, NewBuildingCharacterLevel(newData));

    /// <summary>
    /// The argument order inside matters little to the reader but much to the base: slot first,
    /// then the finished component. A slot that did not match the component's class would make the
    /// getter's cast fail later.
    /// </summary>
    public void ReplaceBuildingCharacterLevel(OcBuildingCharacterLevel newData) =>
        ReplaceComponent(GameComponentsLookup.BuildingCharacterLevel, NewBuildingCharacterLevel(newData));

    /// <summary>
    /// Reads copyComponent.Data before CreateComponent is called, so the source is not needed any
    /// more once the new component is being made.
    /// </summary>
    public void CopyBuildingCharacterLevelTo(BuildingCharacterLevelComponent copyComponent) =>
        ReplaceBuildingCharacterLevel(copyComponent.Data);

    private BuildingCharacterLevelComponent NewBuildingCharacterLevel(OcBuildingCharacterLevel newData)
    {
        var component = CreateComponent<BuildingCharacterLevelComponent>(GameComponentsLookup.BuildingCharacterLevel);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 3. The component name starts with Building, but its payload type is OcCharacterUpgrade.
    /// </summary>
    public BuildingCharacterUpgradeComponent BuildingCharacterUpgrade =>
        (BuildingCharacterUpgradeComponent)GetComponent(GameComponentsLookup.BuildingCharacterUpgrade);

    public bool HasBuildingCharacterUpgrade => HasComponent(GameComponentsLookup.BuildingCharacterUpgrade);

    public void RemoveBuildingCharacterUpgrade() => RemoveComponent(GameComponentsLookup.BuildingCharacterUpgrade);

    /// <summary>
    /// The annotation on newData is checked by the compiler only. A null that slips through is
    /// stored without an exception here and shows up when someone uses Data.
    /// </summary>
    public void AddBuildingCharacterUpgrade(OcCharacterUpgrade newData) =>
        AddComponent(GameComponentsLookup.BuildingCharacterUpgrade, NewBuildingCharacterUpgrade(newData));

    public void ReplaceBuildingCharacterUpgrade(OcCharacterUpgrade newData) =>
        ReplaceComponent(GameComponentsLookup.BuildingCharacterUpgrade, NewBuildingCharacterUpgrade(newData));

    /// <summary>
    /// After the copy the upgrade object has two holders. A change made inside it through one
    /// entity is seen through the other; a later ReplaceBuildingCharacterUpgrade on one entity
    /// affects that entity alone.
    /// </summary>
    public void CopyBuildingCharacterUpgradeTo(BuildingCharacterUpgradeComponent copyComponent) =>
        ReplaceBuildingCharacterUpgrade(copyComponent.Data);

    private BuildingCharacterUpgradeComponent NewBuildingCharacterUpgrade(OcCharacterUpgrade newData)
    {
        var component = CreateComponent<BuildingCharacterUpgradeComponent>(GameComponentsLookup.BuildingCharacterUpgrade);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 4, with a payload of type OcCollectionZone. The longer name belongs to the component
    /// and its slot only.
    /// </summary>
    public BuildingCollectionZoneComponent BuildingCollectionZone =>
        (BuildingCollectionZoneComponent)GetComponent(GameComponentsLookup.BuildingCollectionZone);

    public bool HasBuildingCollectionZone => HasComponent(GameComponentsLookup.BuildingCollectionZone);

    public void RemoveBuildingCollectionZone() => RemoveComponent(GameComponentsLookup.BuildingCollectionZone);

    public void AddBuildingCollectionZone(OcCollectionZone newData) =>
        AddComponent(GameComponentsLookup.BuildingCollectionZone, NewBuildingCollectionZone(newData));

    /// <summary>
    /// Ends in ReplaceComponent with slot 4, the same slot that HasBuildingCollectionZone tests and
    /// RemoveBuildingCollectionZone clears. The three must keep using one constant.
    /// </summary>
    public void ReplaceBuildingCollectionZone(OcCollectionZone newData) =>
        ReplaceComponent(GameComponentsLookup.BuildingCollectionZone, NewBuildingCollectionZone(newData));

    public void CopyBuildingCollectionZoneTo(BuildingCollectionZoneComponent copyComponent) =>
        ReplaceBuildingCollectionZone(copyComponent.Data);

    /// <summary>
    /// Returns a component that is not yet on the entity. Calling this without Add or Replace
    /// around it would leave the entity unchanged.
    /// </summary>
    private BuildingCollectionZoneComponent NewBuildingCollectionZone(OcCollectionZone newData)
    {
        var component = CreateComponent<BuildingCollectionZoneComponent>(GameComponentsLookup.BuildingCollectionZone);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 5. The component is only a holder, so the building's information is read as
    /// BuildingInfo.Data.
    /// </summary>
    public BuildingInfoComponent BuildingInfo =>
        (BuildingInfoComponent)GetComponent(GameComponentsLookup.BuildingInfo);

    public bool HasBuildingInfo => HasComponent(GameComponentsLookup.BuildingInfo);

    public void RemoveBuildingInfo() => RemoveComponent(GameComponentsLookup.BuildingInfo);

    public void AddBuildingInfo(OcBuildingInfo newData) =>
        AddComponent(GameComponentsLookup.BuildingInfo, NewBuildingInfo(newData));

    public void ReplaceBuildingInfo(OcBuildingInfo newData) =>
        ReplaceComponent(GameComponentsLookup.BuildingInfo, NewBuildingInfo(newData));

    /// <summary>
    /// Takes a component and not an entity, so a caller copying from another entity must first
    /// fetch that entity's BuildingInfo, after checking that it has one.
    /// </summary>
    public void CopyBuildingInfoTo(BuildingInfoComponent copyComponent) =>
        ReplaceBuildingInfo(copyComponent.Data);

    private BuildingInfoComponent NewBuildingInfo(OcBuildingInfo newData)
    {
        var component = CreateComponent<BuildingInfoComponent>(GameComponentsLookup.BuildingInfo);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Property, class and constant all bear the name BuildingSquadRepair. In the cast it means the
    /// class, and after GameComponentsLookup it means slot 6.
    /// </summary>
    public BuildingSquadRepair BuildingSquadRepair =>
        (BuildingSquadRepair)GetComponent(GameComponentsLookup.BuildingSquadRepair);

    public bool HasBuildingSquadRepair => HasComponent(GameComponentsLookup.BuildingSquadRepair);

    public void RemoveBuildingSquadRepair() => RemoveComponent(GameComponentsLookup.BuildingSquadRepair);

    /// <summary>
    /// Accepts an OcSquadRepair, the payload, and not the BuildingSquadRepair component that the
    /// getter returns.
    /// </summary>
    public void AddBuildingSquadRepair(OcSquadRepair newData) =>
        AddComponent(GameComponentsLookup.BuildingSquadRepair, NewBuildingSquadRepair(newData));

    public void ReplaceBuildingSquadRepair(OcSquadRepair newData) =>
        ReplaceComponent(GameComponentsLookup.BuildingSquadRepair, NewBuildingSquadRepair(newData));

    /// <summary>
    /// Here the parameter is the component, since this class has no Component suffix; the payload
    /// is taken out of it before the replace.
    /// </summary>
    public void CopyBuildingSquadRepairTo(BuildingSquadRepair copyComponent) =>
        ReplaceBuildingSquadRepair(copyComponent.Data);

    private BuildingSquadRepair NewBuildingSquadRepair(OcSquadRepair newData)
    {
        var component = CreateComponent<BuildingSquadRepair>(GameComponentsLookup.BuildingSquadRepair);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 7. WeaponTarget in slot 50 is a different component with its own payload type, so
    /// having one does not imply having the other.
    /// </summary>
    public BuildingTargetComponent BuildingTarget =>
        (BuildingTargetComponent)GetComponent(GameComponentsLookup.BuildingTarget);

    public bool HasBuildingTarget => HasComponent(GameComponentsLookup.BuildingTarget);

    public void RemoveBuildingTarget() => RemoveComponent(GameComponentsLookup.BuildingTarget);

    public void AddBuildingTarget(OcBuildingTarget newData) =>
        AddComponent(GameComponentsLookup.BuildingTarget, NewBuildingTarget(newData));

    public void ReplaceBuildingTarget(OcBuildingTarget newData) =>
        ReplaceComponent(GameComponentsLookup.BuildingTarget, NewBuildingTarget(newData));

    /// <summary>
    /// Passes the payload reference on as it is. If the source's Data was never assigned, this
    /// entity receives a component whose Data is null too.
    /// </summary>
    public void CopyBuildingTargetTo(BuildingTargetComponent copyComponent) =>
        ReplaceBuildingTarget(copyComponent.Data);

    private BuildingTargetComponent NewBuildingTarget(OcBuildingTarget newData)
    {
        var component = CreateComponent<BuildingTargetComponent>(GameComponentsLookup.BuildingTarget);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Yields the component that wraps the view. The view object itself is one step further, at
    /// BuildingView.BuildingView.
    /// </summary>
    public BuildingViewComponent BuildingView =>
        (BuildingViewComponent)GetComponent(GameComponentsLookup.BuildingView);

    public bool HasBuildingView => HasComponent(GameComponentsLookup.BuildingView);

    public void RemoveBuildingView() => RemoveComponent(GameComponentsLookup.BuildingView);

    /// <summary>
    /// BuildingView as a parameter type means the view class: where C# expects a type, the property
    /// of the same name is not considered. The argument is therefore the view and not the
    /// component.
    /// </summary>
    public void AddBuildingView(BuildingView newBuildingView) =>
        AddComponent(GameComponentsLookup.BuildingView, NewBuildingView(newBuildingView));

    public void ReplaceBuildingView(BuildingView newBuildingView) =>
        ReplaceComponent(GameComponentsLookup.BuildingView, NewBuildingView(newBuildingView));

    /// <summary>
    /// The payload field is called BuildingView here, where most building components use Data.
    /// Source and copy then refer to one view object; the view is not cloned.
    /// </summary>
    public void CopyBuildingViewTo(BuildingViewComponent copyComponent) =>
        ReplaceBuildingView(copyComponent.BuildingView);

    /// <summary>
    /// Wraps the given view without reading or changing it, so the method puts no demand on the
    /// state the view is in.
    /// </summary>
    private BuildingViewComponent NewBuildingView(BuildingView newBuildingView)
    {
        var component = CreateComponent<BuildingViewComponent>(GameComponentsLookup.BuildingView);
        component.BuildingView = newBuildingView;
        return component;
    }

    /// <summary>
    /// Slot 9. Characters have their own component for this, CharacterWeaponSelect in slot 57, with
    /// another payload type.
    /// </summary>
    public BuildingWeaponSelectorComponent BuildingWeaponSelector =>
        (BuildingWeaponSelectorComponent)GetComponent(GameComponentsLookup.BuildingWeaponSelector);

    public bool HasBuildingWeaponSelector => HasComponent(GameComponentsLookup.BuildingWeaponSelector);

    public void RemoveBuildingWeaponSelector() => RemoveComponent(GameComponentsLookup.BuildingWeaponSelector);

    public void AddBuildingWeaponSelector(OcWeaponSelector newData) =>
        AddComponent(GameComponentsLookup.BuildingWeaponSelector, NewBuildingWeaponSelector(newData));

    /// <summary>
    /// Builds the component first and calls the base second. If CreateComponent throws,
    /// ReplaceComponent is not reached and the entity keeps what it had.
    /// </summary>
    public void ReplaceBuildingWeaponSelector(OcWeaponSelector newData) =>
        ReplaceComponent(GameComponentsLookup.BuildingWeaponSelector, NewBuildingWeaponSelector(newData));

    /// <summary>
    /// Works for any BuildingWeaponSelectorComponent, including one that belongs to no entity,
    /// because just its Data field is read.
    /// </summary>
    public void CopyBuildingWeaponSelectorTo(BuildingWeaponSelectorComponent copyComponent) =>
        ReplaceBuildingWeaponSelector(copyComponent.Data);

    private BuildingWeaponSelectorComponent NewBuildingWeaponSelector(OcWeaponSelector newData)
    {
        var component = CreateComponent<BuildingWeaponSelectorComponent>(GameComponentsLookup.BuildingWeaponSelector);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 10, for the OcBuildTrigger. The similar UpgradeTrigger lies in slot 48 and is added and
    /// removed separately.
    /// </summary>
    public BuildTriggerComponent BuildTrigger =>
        (BuildTriggerComponent)GetComponent(GameComponentsLookup.BuildTrigger);

    public bool HasBuildTrigger => HasComponent(GameComponentsLookup.BuildTrigger);

    /// <summary>
    /// Clears slot 10 without touching the OcBuildTrigger itself. Code here neither disposes nor
    /// resets the payload.
    /// </summary>
    public void RemoveBuildTrigger() => RemoveComponent(GameComponentsLookup.BuildTrigger);

    public void AddBuildTrigger(OcBuildTrigger newData) =>
        AddComponent(GameComponentsLookup.BuildTrigger, NewBuildTrigger(newData));

    public void ReplaceBuildTrigger(OcBuildTrigger newData) =>
        ReplaceComponent(GameComponentsLookup.BuildTrigger, NewBuildTrigger(newData));

    /// <summary>
    /// Goes through ReplaceBuildTrigger, so a direct replace and a copy take the same path and a
    /// change to that path covers both.
    /// </summary>
    public void CopyBuildTriggerTo(BuildTriggerComponent copyComponent) =>
        ReplaceBuildTrigger(copyComponent.Data);

    private BuildTriggerComponent NewBuildTrigger(OcBuildTrigger newData)
    {
        var component = CreateComponent<BuildTriggerComponent>(GameComponentsLookup.BuildTrigger);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 11. Each read fetches from the slot again and nothing is cached here, so the result
    /// reflects the component stored at that moment.
    /// </summary>
    public CashierComponent Cashier =>
        (CashierComponent)GetComponent(GameComponentsLookup.Cashier);

    public bool HasCashier => HasComponent(GameComponentsLookup.Cashier);

    public void RemoveCashier() => RemoveComponent(GameComponentsLookup.Cashier);

    public void AddCashier(OcCashier newData) =>
        AddComponent(GameComponentsLookup.Cashier, NewCashier(newData));

    /// <summary>
    /// A reference to the old CashierComponent, kept by a caller from before this call, is not
    /// updated with newData here; fetch Cashier again afterwards.
    /// </summary>
    public void ReplaceCashier(OcCashier newData) =>
        ReplaceComponent(GameComponentsLookup.Cashier, NewCashier(newData));

    public void CopyCashierTo(CashierComponent copyComponent) =>
        ReplaceCashier(copyComponent.Data);

    /// <summary>
    /// Leaves the check for an existing cashier to the callers and the base class; this step is the
    /// same whether the component is added or replaces another.
    /// </summary>
    private CashierComponent NewCashier(OcCashier newData)
    {
        var component = CreateComponent<CashierComponent>(GameComponentsLookup.Cashier);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 12. Two further castle components follow in slots 13 and 14, and each is present or
    /// absent by itself.
    /// </summary>
    public CastleComponent Castle =>
        (CastleComponent)GetComponent(GameComponentsLookup.Castle);

    public bool HasCastle => HasComponent(GameComponentsLookup.Castle);

    public void RemoveCastle() => RemoveComponent(GameComponentsLookup.Castle);

    /// <summary>
    /// Fills slot 12 only. An entity that also needs the expansion or level data must get it
    /// through AddCastleExpandMain and AddCastleMainLevel.
    /// </summary>
    public void AddCastle(OcCastle newData) =>
        AddComponent(GameComponentsLookup.Castle, NewCastle(newData));

    public void ReplaceCastle(OcCastle newData) =>
        ReplaceComponent(GameComponentsLookup.Castle, NewCastle(newData));

    /// <summary>
    /// Copies the castle payload alone and leaves the other two castle slots as they are, even if
    /// the source entity has them.
    /// </summary>
    public void CopyCastleTo(CastleComponent copyComponent) =>
        ReplaceCastle(copyComponent.Data);

    private CastleComponent NewCastle(OcCastle newData)
    {
        var component = CreateComponent<CastleComponent>(GameComponentsLookup.Castle);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 13, with OcCastleExpandMain as payload. HasCastle is no test for it;
    /// HasCastleExpandMain is.
    /// </summary>
    public CastleExpandMainComponent CastleExpandMain =>
        (CastleExpandMainComponent)GetComponent(GameComponentsLookup.CastleExpandMain);

    public bool HasCastleExpandMain => HasComponent(GameComponentsLookup.CastleExpandMain);

    public void RemoveCastleExpandMain() => RemoveComponent(GameComponentsLookup.CastleExpandMain);

    public void AddCastleExpandMain(OcCastleExpandMain newData) =>
        AddComponent(GameComponentsLookup.CastleExpandMain, NewCastleExpandMain(newData));

    public void ReplaceCastleExpandMain(OcCastleExpandMain newData) =>
        ReplaceComponent(GameComponentsLookup.CastleExpandMain, NewCastleExpandMain(newData));

    /// <summary>
    /// Takes only a CastleExpandMainComponent. The compiler thus rejects one of the sibling castle
    /// components, whose Data field has the same name but another type.
    /// </summary>
    public void CopyCastleExpandMainTo(CastleExpandMainComponent copyComponent) =>
        ReplaceCastleExpandMain(copyComponent.Data);

    private CastleExpandMainComponent NewCastleExpandMain(OcCastleExpandMain newData)
    {
        var component = CreateComponent<CastleExpandMainComponent>(GameComponentsLookup.CastleExpandMain);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 14. Replacing CastleMainLevel leaves the CastleComponent in slot 12 in place, because
    /// each component is stored by itself.
    /// </summary>
    public CastleMainLevelComponent CastleMainLevel =>
        (CastleMainLevelComponent)GetComponent(GameComponentsLookup.CastleMainLevel);

    public bool HasCastleMainLevel => HasComponent(GameComponentsLookup.CastleMainLevel);

    public void RemoveCastleMainLevel() => RemoveComponent(GameComponentsLookup.CastleMainLevel);

    public void AddCastleMainLevel(OcCastleMainLevel newData) =>
        AddComponent(GameComponentsLookup.CastleMainLevel, NewCastleMainLevel(newData));

    /// <summary>
    /// Replaces the holder with one that refers to newData. When the same OcCastleMainLevel object
    /// is passed again, the call still goes to ReplaceComponent; no comparison is made here.
    /// </summary>
    public void ReplaceCastleMainLevel(OcCastleMainLevel newData) =>
        ReplaceComponent(GameComponentsLookup.CastleMainLevel, NewCastleMainLevel(newData));

    public void CopyCastleMainLevelTo(CastleMainLevelComponent copyComponent) =>
        ReplaceCastleMainLevel(copyComponent.Data);

    private CastleMainLevelComponent NewCastleMainLevel(OcCastleMainLevel newData)
    {
        var component = CreateComponent<CastleMainLevelComponent>(GameComponentsLookup.CastleMainLevel);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 15. The component concerns an OcCounter; it is not a number that this class counts up.
    /// </summary>
    public CounterComponent Counter =>
        (CounterComponent)GetComponent(GameComponentsLookup.Counter);

    public bool HasCounter => HasComponent(GameComponentsLookup.Counter);

    public void RemoveCounter() => RemoveComponent(GameComponentsLookup.Counter);

    public void AddCounter(OcCounter newData) =>
        AddComponent(GameComponentsLookup.Counter, NewCounter(newData));

    public void ReplaceCounter(OcCounter newData) =>
        ReplaceComponent(GameComponentsLookup.Counter, NewCounter(newData));

    /// <summary>
    /// The three-step route is CopyCounterTo, ReplaceCounter, NewCounter. The last step assigns
    /// Data, so the source component is only ever read.
    /// </summary>
    public void CopyCounterTo(CounterComponent copyComponent) =>
        ReplaceCounter(copyComponent.Data);

    private CounterComponent NewCounter(OcCounter newData)
    {
        var component = CreateComponent<CounterComponent>(GameComponentsLookup.Counter);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 16. Besides Data it holds CanProduce, which callers can read and write on the returned
    /// object.
    /// </summary>
    public ForgeZoneComponent ForgeZone =>
        (ForgeZoneComponent)GetComponent(GameComponentsLookup.ForgeZone);

    public bool HasForgeZone => HasComponent(GameComponentsLookup.ForgeZone);

    public void RemoveForgeZone() => RemoveComponent(GameComponentsLookup.ForgeZone);

    /// <summary>
    /// Both values are required, so a forge zone starts with an explicit CanProduce. Passing false
    /// stores false; the flag is not derived from newData.
    /// </summary>
    public void AddForgeZone(OcForgeZone newData, bool newCanProduce) =>
        AddComponent(GameComponentsLookup.ForgeZone, NewForgeZone(newData, newCanProduce));

    /// <summary>
    /// To flip only the flag through this method, pass the current ForgeZone.Data along with the
    /// new value. Leaving Data out is not possible, as neither parameter has a default.
    /// </summary>
    public void ReplaceForgeZone(OcForgeZone newData, bool newCanProduce) =>
        ReplaceComponent(GameComponentsLookup.ForgeZone, NewForgeZone(newData, newCanProduce));

    /// <summary>
    /// Takes the flag as it stands in the source at the time of the call: true there gives true
    /// here. Afterwards the two flags are independent, while Data stays shared.
    /// </summary>
    public void CopyForgeZoneTo(ForgeZoneComponent copyComponent) =>
        ReplaceForgeZone(copyComponent.Data, copyComponent.CanProduce);

    /// <summary>
    /// Writes CanProduce even when it is false, so that an object returned by CreateComponent with
    /// the flag on would not carry it over.
    /// </summary>
    private ForgeZoneComponent NewForgeZone(OcForgeZone newData, bool newCanProduce)
    {
        var component = CreateComponent<ForgeZoneComponent>(GameComponentsLookup.ForgeZone);
        component.Data = newData;
        component.CanProduce = newCanProduce;
        return component;
    }

    /// <summary>
    /// Slot 17. The getter is an expression body, so the slot is read at each use and not when the
    /// entity is created.
    /// </summary>
    public HireRecruitsComponent HireRecruits =>
        (HireRecruitsComponent)GetComponent(GameComponentsLookup.HireRecruits);

    public bool HasHireRecruits => HasComponent(GameComponentsLookup.HireRecruits);

    public void RemoveHireRecruits() => RemoveComponent(GameComponentsLookup.HireRecruits);

    public void AddHireRecruits(OcHireRecruits newData) =>
        AddComponent(GameComponentsLookup.HireRecruits, NewHireRecruits(newData));

    public void ReplaceHireRecruits(OcHireRecruits newData) =>
        ReplaceComponent(GameComponentsLookup.HireRecruits, NewHireRecruits(newData));

    /// <summary>
    /// Hands over the OcHireRecruits reference. Anything that object tracks about its own state is
    /// therefore common to both holders after the copy.
    /// </summary>
    public void CopyHireRecruitsTo(HireRecruitsComponent copyComponent) =>
        ReplaceHireRecruits(copyComponent.Data);

    private HireRecruitsComponent NewHireRecruits(OcHireRecruits newData)
    {
        var component = CreateComponent<HireRecruitsComponent>(GameComponentsLookup.HireRecruits);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 18. The property returns the component with the longer name; its Data is the
    /// InteractiveObjectExtendProcess proper.
    /// </summary>
    public InteractiveObjectExtendProcessComponent InteractiveObjectExtendProcess =>
        (InteractiveObjectExtendProcessComponent)GetComponent(GameComponentsLookup.InteractiveObjectExtendProcess);

    public bool HasInteractiveObjectExtendProcess => HasComponent(GameComponentsLookup.InteractiveObjectExtendProcess);

    public void RemoveInteractiveObjectExtendProcess() => RemoveComponent(GameComponentsLookup.InteractiveObjectExtendProcess);

    /// <summary>
    /// The parameter type has the same name as the property, but in this position C# looks for a
    /// type. Callers pass the process object, not the result of the getter.
    /// </summary>
    public void AddInteractiveObjectExtendProcess(InteractiveObjectExtendProcess newData) =>
        AddComponent(GameComponentsLookup.InteractiveObjectExtendProcess, NewInteractiveObjectExtendProcess(newData));

    public void ReplaceInteractiveObjectExtendProcess(InteractiveObjectExtendProcess newData) =>
        ReplaceComponent(GameComponentsLookup.InteractiveObjectExtendProcess, NewInteractiveObjectExtendProcess(newData));

    /// <summary>
    /// Parameter and payload types differ by just the suffix. The component is taken here and
    /// unwrapped, since ReplaceInteractiveObjectExtendProcess wants the bare process.
    /// </summary>
    public void CopyInteractiveObjectExtendProcessTo(InteractiveObjectExtendProcessComponent copyComponent) =>
        ReplaceInteractiveObjectExtendProcess(copyComponent.Data);

    private InteractiveObjectExtendProcessComponent NewInteractiveObjectExtendProcess(InteractiveObjectExtendProcess newData)
    {
        var component = CreateComponent<InteractiveObjectExtendProcessComponent>(GameComponentsLookup.InteractiveObjectExtendProcess);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 19. Whether the entity has the component says nothing about the payload: the state of
    /// OcOpenIsland must be read from Data.
    /// </summary>
    public OpenIslandComponent OpenIsland =>
        (OpenIslandComponent)GetComponent(GameComponentsLookup.OpenIsland);

    public bool HasOpenIsland => HasComponent(GameComponentsLookup.OpenIsland);

    public void RemoveOpenIsland() => RemoveComponent(GameComponentsLookup.OpenIsland);

    public void AddOpenIsland(OcOpenIsland newData) =>
        AddComponent(GameComponentsLookup.OpenIsland, NewOpenIsland(newData));

    public void ReplaceOpenIsland(OcOpenIsland newData) =>
        ReplaceComponent(GameComponentsLookup.OpenIsland, NewOpenIsland(newData));

    /// <summary>
    /// Replaces only slot 19. Other components of this entity are left alone, because a Copy method
    /// handles a single component.
    /// </summary>
    public void CopyOpenIslandTo(OpenIslandComponent copyComponent) =>
        ReplaceOpenIsland(copyComponent.Data);

    private OpenIslandComponent NewOpenIsland(OcOpenIsland newData)
    {
        var component = CreateComponent<OpenIslandComponent>(GameComponentsLookup.OpenIsland);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 20. OverrideInteractiveObjects is independent of InteractiveObjectExtendProcess in slot
    /// 18, in spite of the related names.
    /// </summary>
    public OverrideInteractiveObjectsComponent OverrideInteractiveObjects =>
        (OverrideInteractiveObjectsComponent)GetComponent(GameComponentsLookup.OverrideInteractiveObjects);

    public bool HasOverrideInteractiveObjects => HasComponent(GameComponentsLookup.OverrideInteractiveObjects);

    public void RemoveOverrideInteractiveObjects() => RemoveComponent(GameComponentsLookup.OverrideInteractiveObjects);

    public void AddOverrideInteractiveObjects(OcOverrideInteractiveObjects newData) =>
        AddComponent(GameComponentsLookup.OverrideInteractiveObjects, NewOverrideInteractiveObjects(newData));

    /// <summary>
    /// Gives a new holder to the base class, so previously stored Data is dropped from the slot
    /// along with its holder and is not merged with newData.
    /// </summary>
    public void ReplaceOverrideInteractiveObjects(OcOverrideInteractiveObjects newData) =>
        ReplaceComponent(GameComponentsLookup.OverrideInteractiveObjects, NewOverrideInteractiveObjects(newData));

    public void CopyOverrideInteractiveObjectsTo(OverrideInteractiveObjectsComponent copyComponent) =>
        ReplaceOverrideInteractiveObjects(copyComponent.Data);

    private OverrideInteractiveObjectsComponent NewOverrideInteractiveObjects(OcOverrideInteractiveObjects newData)
    {
        var component = CreateComponent<OverrideInteractiveObjectsComponent>(GameComponentsLookup.OverrideInteractiveObjects);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 21. The payload type is OcProduce, without Zone, unlike ForgeZone and its OcForgeZone.
    /// </summary>
    public ProduceZoneComponent ProduceZone =>
        (ProduceZoneComponent)GetComponent(GameComponentsLookup.ProduceZone);

    public bool HasProduceZone => HasComponent(GameComponentsLookup.ProduceZone);

    public void RemoveProduceZone() => RemoveComponent(GameComponentsLookup.ProduceZone);

    public void AddProduceZone(OcProduce newData) =>
        AddComponent(GameComponentsLookup.ProduceZone, NewProduceZone(newData));

    public void ReplaceProduceZone(OcProduce newData) =>
        ReplaceComponent(GameComponentsLookup.ProduceZone, NewProduceZone(newData));

    /// <summary>
    /// ProduceZoneComponent has no flag of its own, so one reference is all there is to carry over;
    /// compare CopyForgeZoneTo, which must pass two values.
    /// </summary>
    public void CopyProduceZoneTo(ProduceZoneComponent copyComponent) =>
        ReplaceProduceZone(copyComponent.Data);

    private ProduceZoneComponent NewProduceZone(OcProduce newData)
    {
        var component = CreateComponent<ProduceZoneComponent>(GameComponentsLookup.ProduceZone);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 22. Its fields match those of ProductionCharacter in slot 23 by name, but the classes
    /// and payload types differ, so the two are not interchangeable.
    /// </summary>
    public ProductionAdvancedCharacterComponent ProductionAdvancedCharacter =>
        (ProductionAdvancedCharacterComponent)GetComponent(GameComponentsLookup.ProductionAdvancedCharacter);

    public bool HasProductionAdvancedCharacter => HasComponent(GameComponentsLookup.ProductionAdvancedCharacter);

    public void RemoveProductionAdvancedCharacter() => RemoveComponent(GameComponentsLookup.ProductionAdvancedCharacter);

    /// <summary>
    /// Order counts: two bools stand side by side, and swapping newCanProduce and
    /// newIsInProduceProcess still compiles. The timer is a float, and an int such as 3 converts to
    /// it silently. Named arguments at the call site avoid such mix-ups.
    /// </summary>
    public void AddProductionAdvancedCharacter(OcProductionAdvancedCharacter newData, int newQueueProduction, bool newCanProduce, bool newIsInProduceProcess, float newProductionTimer) =>
        AddComponent(GameComponentsLookup.ProductionAdvancedCharacter, NewProductionAdvancedCharacter(newData, newQueueProduction, newCanProduce, newIsInProduceProcess, newProductionTimer));

    /// <summary>
    /// Overwrites the whole production state at once. To take one item off a queue of 3, pass 2 for
    /// newQueueProduction and the four other values as they are now; a value passed as 0 or false
    /// really resets that field.
    /// </summary>
    public void ReplaceProductionAdvancedCharacter(OcProductionAdvancedCharacter newData, int newQueueProduction, bool newCanProduce, bool newIsInProduceProcess, float newProductionTimer) =>
        ReplaceComponent(GameComponentsLookup.ProductionAdvancedCharacter, NewProductionAdvancedCharacter(newData, newQueueProduction, newCanProduce, newIsInProduceProcess, newProductionTimer));

    /// <summary>
    /// Carries over work in progress as well: a source with a queue of 2 and a timer at 1.5 gives
    /// this entity a queue of 2 and a timer at 1.5. The four plain values then run separately,
    /// while Data is the same object for both.
    /// </summary>
    public void CopyProductionAdvancedCharacterTo(ProductionAdvancedCharacterComponent copyComponent) =>
        ReplaceProductionAdvancedCharacter(copyComponent.Data, copyComponent.QueueProduction, copyComponent.CanProduce, copyComponent.IsInProduceProcess, copyComponent.ProductionTimer);

    /// <summary>
    /// Stores the values exactly as given. It does not check that the queue is 0 or more, nor that
    /// IsInProduceProcess agrees with the queue or the timer; keeping them consistent is up to the
    /// caller.
    /// </summary>
    private ProductionAdvancedCharacterComponent NewProductionAdvancedCharacter(OcProductionAdvancedCharacter newData, int newQueueProduction, bool newCanProduce, bool newIsInProduceProcess, float newProductionTimer)
    {
        var component = CreateComponent<ProductionAdvancedCharacterComponent>(GameComponentsLookup.ProductionAdvancedCharacter);
        component.Data = newData;
        component.QueueProduction = newQueueProduction;
        component.CanProduce = newCanProduce;
        component.IsInProduceProcess = newIsInProduceProcess;
        component.ProductionTimer = newProductionTimer;
        return component;
    }

    /// <summary>
    /// Slot 23. The stored object can be changed in place, for example to advance ProductionTimer
    /// each frame, but such writes do not pass through ReplaceComponent.
    /// </summary>
    public ProductionCharacterComponent ProductionCharacter =>
        (ProductionCharacterComponent)GetComponent(GameComponentsLookup.ProductionCharacter);

    public bool HasProductionCharacter => HasComponent(GameComponentsLookup.ProductionCharacter);

    public void RemoveProductionCharacter() => RemoveComponent(GameComponentsLookup.ProductionCharacter);

    /// <summary>
    /// For a component that starts idle, pass 0 for the queue, false for newIsInProduceProcess and
    /// 0 for the timer; newCanProduce is then the only state left to decide.
    /// </summary>
    public void AddProductionCharacter(OcProductionCharacter newData, int newQueueProduction, bool newCanProduce, bool newIsInProduceProcess, float newProductionTimer) =>
        AddComponent(GameComponentsLookup.ProductionCharacter, NewProductionCharacter(newData, newQueueProduction, newCanProduce, newIsInProduceProcess, newProductionTimer));

    /// <summary>
    /// Reads of the old state must happen while the arguments are being built, as in passing
    /// ProductionCharacter.QueueProduction + 1. They are evaluated before this method starts, so
    /// from a queue of 2 the new component gets 3.
    /// </summary>
    public void ReplaceProductionCharacter(OcProductionCharacter newData, int newQueueProduction, bool newCanProduce, bool newIsInProduceProcess, float newProductionTimer) =>
        ReplaceComponent(GameComponentsLookup.ProductionCharacter, NewProductionCharacter(newData, newQueueProduction, newCanProduce, newIsInProduceProcess, newProductionTimer));

    /// <summary>
    /// The argument list follows the parameter order of ReplaceProductionCharacter. A field added
    /// to the component must be added here too, or the copy does not take its value from the
    /// source.
    /// </summary>
    public void CopyProductionCharacterTo(ProductionCharacterComponent copyComponent) =>
        ReplaceProductionCharacter(copyComponent.Data, copyComponent.QueueProduction, copyComponent.CanProduce, copyComponent.IsInProduceProcess, copyComponent.ProductionTimer);

    /// <summary>
    /// Mirrors NewProductionAdvancedCharacter but has its own payload type and slot. A change to
    /// the rules for one is not picked up by the other.
    /// </summary>
    private ProductionCharacterComponent NewProductionCharacter(OcProductionCharacter newData, int newQueueProduction, bool newCanProduce, bool newIsInProduceProcess, float newProductionTimer)
    {
        var component = CreateComponent<ProductionCharacterComponent>(GameComponentsLookup.ProductionCharacter);
        component.Data = newData;
        component.QueueProduction = newQueueProduction;
        component.CanProduce = newCanProduce;
        component.IsInProduceProcess = newIsInProduceProcess;
        component.ProductionTimer = newProductionTimer;
        return component;
    }

    /// <summary>
    /// Slot 24, the producing side. CharacterCounterTrader in slot 51 has a Cc payload instead and
    /// is stored and tested separately.
    /// </summary>
    public ProductionCounterTraderBotComponent ProductionCounterTraderBot =>
        (ProductionCounterTraderBotComponent)GetComponent(GameComponentsLookup.ProductionCounterTraderBot);

    public bool HasProductionCounterTraderBot => HasComponent(GameComponentsLookup.ProductionCounterTraderBot);

    public void RemoveProductionCounterTraderBot() => RemoveComponent(GameComponentsLookup.ProductionCounterTraderBot);

    public void AddProductionCounterTraderBot(OcProductionCounterTraderBot newData) =>
        AddComponent(GameComponentsLookup.ProductionCounterTraderBot, NewProductionCounterTraderBot(newData));

    public void ReplaceProductionCounterTraderBot(OcProductionCounterTraderBot newData) =>
        ReplaceComponent(GameComponentsLookup.ProductionCounterTraderBot, NewProductionCounterTraderBot(newData));

    /// <summary>
    /// The OcProductionCounterTraderBot is shared and not duplicated, so source and copy refer to
    /// one producer object afterwards.
    /// </summary>
    public void CopyProductionCounterTraderBotTo(ProductionCounterTraderBotComponent copyComponent) =>
        ReplaceProductionCounterTraderBot(copyComponent.Data);

    private ProductionCounterTraderBotComponent NewProductionCounterTraderBot(OcProductionCounterTraderBot newData)
    {
        var component = CreateComponent<ProductionCounterTraderBotComponent>(GameComponentsLookup.ProductionCounterTraderBot);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 25. Collider may be null even when the component is present, so HasProductionCurrency
    /// does not replace a null test on ProductionCurrency.Collider.
    /// </summary>
    public ProductionCurrencyComponent ProductionCurrency =>
        (ProductionCurrencyComponent)GetComponent(GameComponentsLookup.ProductionCurrency);

    public bool HasProductionCurrency => HasComponent(GameComponentsLookup.ProductionCurrency);

    public void RemoveProductionCurrency() => RemoveComponent(GameComponentsLookup.ProductionCurrency);

    /// <summary>
    /// newCollider accepts null, but has no default: a caller without a collider must pass null
    /// explicitly. The accumulated time normally starts from the value given here, since nothing
    /// else in this class changes it.
    /// </summary>
    public void AddProductionCurrency(OcProductionCurrency newData, float newAccumulatedTime, Collider? newCollider) =>
        AddComponent(GameComponentsLookup.ProductionCurrency, NewProductionCurrency(newData, newAccumulatedTime, newCollider));

    /// <summary>
    /// Does not add to the time, it sets it. To go from 2 to 2.5, pass 2.5f together with the
    /// current Data and Collider; passing null for the collider clears it.
    /// </summary>
    public void ReplaceProductionCurrency(OcProductionCurrency newData, float newAccumulatedTime, Collider? newCollider) =>
        ReplaceComponent(GameComponentsLookup.ProductionCurrency, NewProductionCurrency(newData, newAccumulatedTime, newCollider));

    /// <summary>
    /// Three values with different results: Data and Collider are references that both components
    /// then share, whereas AccumulatedTime is copied, so the two entities gather time separately
    /// from that point.
    /// </summary>
    public void CopyProductionCurrencyTo(ProductionCurrencyComponent copyComponent) =>
        ReplaceProductionCurrency(copyComponent.Data, copyComponent.AccumulatedTime, copyComponent.Collider);

    /// <summary>
    /// Assigns Collider even when it is null. Skipping that case would let a collider already
    /// present on the object from CreateComponent survive.
    /// </summary>
    private ProductionCurrencyComponent NewProductionCurrency(OcProductionCurrency newData, float newAccumulatedTime, Collider? newCollider)
    {
        var component = CreateComponent<ProductionCurrencyComponent>(GameComponentsLookup.ProductionCurrency);
        component.Data = newData;
        component.AccumulatedTime = newAccumulatedTime;
        component.Collider = newCollider;
        return component;
    }

    /// <summary>
    /// Slot 26, next to the transport variant in slot 27. The names differ by one word and the
    /// payloads by type, so the compiler catches a mix-up of the payloads.
    /// </summary>
    public ProductionResourcesBotComponent ProductionResourcesBot =>
        (ProductionResourcesBotComponent)GetComponent(GameComponentsLookup.ProductionResourcesBot);

    public bool HasProductionResourcesBot => HasComponent(GameComponentsLookup.ProductionResourcesBot);

    public void RemoveProductionResourcesBot() => RemoveComponent(GameComponentsLookup.ProductionResourcesBot);

    public void AddProductionResourcesBot(OcProductionResourcesBot newData) =>
        AddComponent(GameComponentsLookup.ProductionResourcesBot, NewProductionResourcesBot(newData));

    public void ReplaceProductionResourcesBot(OcProductionResourcesBot newData) =>
        ReplaceComponent(GameComponentsLookup.ProductionResourcesBot, NewProductionResourcesBot(newData));

    /// <summary>
    /// Leaves the source's component where it is. This copies the data between entities and does
    /// not move it, so the source entity still has its bot producer.
    /// </summary>
    public void CopyProductionResourcesBotTo(ProductionResourcesBotComponent copyComponent) =>
        ReplaceProductionResourcesBot(copyComponent.Data);

    private ProductionResourcesBotComponent NewProductionResourcesBot(OcProductionResourcesBot newData)
    {
        var component = CreateComponent<ProductionResourcesBotComponent>(GameComponentsLookup.ProductionResourcesBot);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 27. The payload type says Transporter where the property says Transport, which matters
    /// when searching for uses.
    /// </summary>
    public ProductionResourcesTransportBotComponent ProductionResourcesTransportBot =>
        (ProductionResourcesTransportBotComponent)GetComponent(GameComponentsLookup.ProductionResourcesTransportBot);

    public bool HasProductionResourcesTransportBot => HasComponent(GameComponentsLookup.ProductionResourcesTransportBot);

    public void RemoveProductionResourcesTransportBot() => RemoveComponent(GameComponentsLookup.ProductionResourcesTransportBot);

    /// <summary>
    /// Expects an OcProductionTransporterBot; a transporter character is a separate matter, held by
    /// AddCharacterResourceTransporter in slot 53.
    /// </summary>
    public void AddProductionResourcesTransportBot(OcProductionTransporterBot newData) =>
        AddComponent(GameComponentsLookup.ProductionResourcesTransportBot, NewProductionResourcesTransportBot(newData));

    public void ReplaceProductionResourcesTransportBot(OcProductionTransporterBot newData) =>
        ReplaceComponent(GameComponentsLookup.ProductionResourcesTransportBot, NewProductionResourcesTransportBot(newData));

    public void CopyProductionResourcesTransportBotTo(ProductionResourcesTransportBotComponent copyComponent) =>
        ReplaceProductionResourcesTransportBot(copyComponent.Data);

    /// <summary>
    /// Has the same shape as NewProductionResourcesBot. The slot and class arguments are what tells
    /// them apart, and they must change as a pair.
    /// </summary>
    private ProductionResourcesTransportBotComponent NewProductionResourcesTransportBot(OcProductionTransporterBot newData)
    {
        var component = CreateComponent<ProductionResourcesTransportBotComponent>(GameComponentsLookup.ProductionResourcesTransportBot);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 28. Its counterpart on the character side is CharacterSeller in slot 54, with a
    /// CcSeller as payload.
    /// </summary>
    public ProductionSellerBotComponent ProductionSellerBot =>
        (ProductionSellerBotComponent)GetComponent(GameComponentsLookup.ProductionSellerBot);

    public bool HasProductionSellerBot => HasComponent(GameComponentsLookup.ProductionSellerBot);

    public void RemoveProductionSellerBot() => RemoveComponent(GameComponentsLookup.ProductionSellerBot);

    public void AddProductionSellerBot(OcProductionSellerBot newData) =>
        AddComponent(GameComponentsLookup.ProductionSellerBot, NewProductionSellerBot(newData));

    /// <summary>
    /// Unconditional: the present component is not read, and no attempt is made to keep any part of
    /// it.
    /// </summary>
    public void ReplaceProductionSellerBot(OcProductionSellerBot newData) =>
        ReplaceComponent(GameComponentsLookup.ProductionSellerBot, NewProductionSellerBot(newData));

    public void CopyProductionSellerBotTo(ProductionSellerBotComponent copyComponent) =>
        ReplaceProductionSellerBot(copyComponent.Data);

    private ProductionSellerBotComponent NewProductionSellerBot(OcProductionSellerBot newData)
    {
        var component = CreateComponent<ProductionSellerBotComponent>(GameComponentsLookup.ProductionSellerBot);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 29. This one and ProductionCounterTraderBot are separate, so an entity can have either,
    /// both or neither as far as this class is concerned.
    /// </summary>
    public ProductionTraderBotComponent ProductionTraderBot =>
        (ProductionTraderBotComponent)GetComponent(GameComponentsLookup.ProductionTraderBot);

    public bool HasProductionTraderBot => HasComponent(GameComponentsLookup.ProductionTraderBot);

    public void RemoveProductionTraderBot() => RemoveComponent(GameComponentsLookup.ProductionTraderBot);

    public void AddProductionTraderBot(OcProductionTraderBot newData) =>
        AddComponent(GameComponentsLookup.ProductionTraderBot, NewProductionTraderBot(newData));

    public void ReplaceProductionTraderBot(OcProductionTraderBot newData) =>
        ReplaceComponent(GameComponentsLookup.ProductionTraderBot, NewProductionTraderBot(newData));

    /// <summary>
    /// Safe to call with this entity's own ProductionTraderBot in so far as Data is read first and
    /// then put into the component being built; the effect is a replace with equal content.
    /// </summary>
    public void CopyProductionTraderBotTo(ProductionTraderBotComponent copyComponent) =>
        ReplaceProductionTraderBot(copyComponent.Data);

    private ProductionTraderBotComponent NewProductionTraderBot(OcProductionTraderBot newData)
    {
        var component = CreateComponent<ProductionTraderBotComponent>(GameComponentsLookup.ProductionTraderBot);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 30. Converter, exchanger and recipes follow one another in slots 30 to 32 and have
    /// distinct payload types.
    /// </summary>
    public ResourceConverterComponent ResourceConverter =>
        (ResourceConverterComponent)GetComponent(GameComponentsLookup.ResourceConverter);

    public bool HasResourceConverter => HasComponent(GameComponentsLookup.ResourceConverter);

    public void RemoveResourceConverter() => RemoveComponent(GameComponentsLookup.ResourceConverter);

    public void AddResourceConverter(OcResourceConverter newData) =>
        AddComponent(GameComponentsLookup.ResourceConverter, NewResourceConverter(newData));

    /// <summary>
    /// Calls the base even if newData is the object already stored, so a caller that wants to avoid
    /// a needless replace must compare beforehand.
    /// </summary>
    public void ReplaceResourceConverter(OcResourceConverter newData) =>
        ReplaceComponent(GameComponentsLookup.ResourceConverter, NewResourceConverter(newData));

    public void CopyResourceConverterTo(ResourceConverterComponent copyComponent) =>
        ReplaceResourceConverter(copyComponent.Data);

    private ResourceConverterComponent NewResourceConverter(OcResourceConverter newData)
    {
        var component = CreateComponent<ResourceConverterComponent>(GameComponentsLookup.ResourceConverter);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 31. The currency exchange is another component, CurrenciesExchange in slot 67, which
    /// holds a trigger zone and no Oc object.
    /// </summary>
    public ResourceExchangerComponent ResourceExchanger =>
        (ResourceExchangerComponent)GetComponent(GameComponentsLookup.ResourceExchanger);

    public bool HasResourceExchanger => HasComponent(GameComponentsLookup.ResourceExchanger);

    public void RemoveResourceExchanger() => RemoveComponent(GameComponentsLookup.ResourceExchanger);

    public void AddResourceExchanger(OcResourceExchanger newData) =>
        AddComponent(GameComponentsLookup.ResourceExchanger, NewResourceExchanger(newData));

    public void ReplaceResourceExchanger(OcResourceExchanger newData) =>
        ReplaceComponent(GameComponentsLookup.ResourceExchanger, NewResourceExchanger(newData));

    /// <summary>
    /// If reading the source fails, because copyComponent is null, the exchanger already on this
    /// entity stays untouched.
    /// </summary>
    public void CopyResourceExchangerTo(ResourceExchangerComponent copyComponent) =>
        ReplaceResourceExchanger(copyComponent.Data);

    private ResourceExchangerComponent NewResourceExchanger(OcResourceExchanger newData)
    {
        var component = CreateComponent<ResourceExchangerComponent>(GameComponentsLookup.ResourceExchanger);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 32. The plural belongs to the single OcResourceRecipes object; the component does not
    /// hold a list itself.
    /// </summary>
    public ResourceRecipesComponent ResourceRecipes =>
        (ResourceRecipesComponent)GetComponent(GameComponentsLookup.ResourceRecipes);

    public bool HasResourceRecipes => HasComponent(GameComponentsLookup.ResourceRecipes);

    public void RemoveResourceRecipes() => RemoveComponent(GameComponentsLookup.ResourceRecipes);

    public void AddResourceRecipes(OcResourceRecipes newData) =>
        AddComponent(GameComponentsLookup.ResourceRecipes, NewResourceRecipes(newData));

    public void ReplaceResourceRecipes(OcResourceRecipes newData) =>
        ReplaceComponent(GameComponentsLookup.ResourceRecipes, NewResourceRecipes(newData));

    /// <summary>
    /// One OcResourceRecipes then serves both entities, so an edit to the recipes inside it is
    /// visible from each of them.
    /// </summary>
    public void CopyResourceRecipesTo(ResourceRecipesComponent copyComponent) =>
        ReplaceResourceRecipes(copyComponent.Data);

    private ResourceRecipesComponent NewResourceRecipes(OcResourceRecipes newData)
    {
        var component = CreateComponent<ResourceRecipesComponent>(GameComponentsLookup.ResourceRecipes);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 33. The near-reverse name UnlockBuildingByDestroyResources stands for another
    /// component, in slot 45.
    /// </summary>
    public ResourcesDestroyByLevelUpComponent ResourcesDestroyByLevelUp =>
        (ResourcesDestroyByLevelUpComponent)GetComponent(GameComponentsLookup.ResourcesDestroyByLevelUp);

    public bool HasResourcesDestroyByLevelUp => HasComponent(GameComponentsLookup.ResourcesDestroyByLevelUp);

    public void RemoveResourcesDestroyByLevelUp() => RemoveComponent(GameComponentsLookup.ResourcesDestroyByLevelUp);

    public void AddResourcesDestroyByLevelUp(OcResourcesDestroyByLevelUp newData) =>
        AddComponent(GameComponentsLookup.ResourcesDestroyByLevelUp, NewResourcesDestroyByLevelUp(newData));

    public void ReplaceResourcesDestroyByLevelUp(OcResourcesDestroyByLevelUp newData) =>
        ReplaceComponent(GameComponentsLookup.ResourcesDestroyByLevelUp, NewResourcesDestroyByLevelUp(newData));

    /// <summary>
    /// Copies the stored reference only. No level-up logic and no destruction of resources runs in
    /// this class when the component is set.
    /// </summary>
    public void CopyResourcesDestroyByLevelUpTo(ResourcesDestroyByLevelUpComponent copyComponent) =>
        ReplaceResourcesDestroyByLevelUp(copyComponent.Data);

    private ResourcesDestroyByLevelUpComponent NewResourcesDestroyByLevelUp(OcResourcesDestroyByLevelUp newData)
    {
        var component = CreateComponent<ResourcesDestroyByLevelUpComponent>(GameComponentsLookup.ResourcesDestroyByLevelUp);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 34. Dispose is part of the component's name; reading or removing the component does not
    /// call IDisposable.Dispose here.
    /// </summary>
    public ResourcesDisposeComponent ResourcesDispose =>
        (ResourcesDisposeComponent)GetComponent(GameComponentsLookup.ResourcesDispose);

    public bool HasResourcesDispose => HasComponent(GameComponentsLookup.ResourcesDispose);

    public void RemoveResourcesDispose() => RemoveComponent(GameComponentsLookup.ResourcesDispose);

    public void AddResourcesDispose(OcResourcesDispose newData) =>
        AddComponent(GameComponentsLookup.ResourcesDispose, NewResourcesDispose(newData));

    /// <summary>
    /// Drops the old payload from the slot without calling anything on it, so any release that
    /// OcResourcesDispose may need has to be done by the caller.
    /// </summary>
    public void ReplaceResourcesDispose(OcResourcesDispose newData) =>
        ReplaceComponent(GameComponentsLookup.ResourcesDispose, NewResourcesDispose(newData));

    public void CopyResourcesDisposeTo(ResourcesDisposeComponent copyComponent) =>
        ReplaceResourcesDispose(copyComponent.Data);

    private ResourcesDisposeComponent NewResourcesDispose(OcResourcesDispose newData)
    {
        var component = CreateComponent<ResourcesDisposeComponent>(GameComponentsLookup.ResourcesDispose);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 35, the first of four Rw components in slots 35 to 38. They are handled alike but
    /// stored separately.
    /// </summary>
    public RwBotHiringComponent RwBotHiring =>
        (RwBotHiringComponent)GetComponent(GameComponentsLookup.RwBotHiring);

    public bool HasRwBotHiring => HasComponent(GameComponentsLookup.RwBotHiring);

    public void RemoveRwBotHiring() => RemoveComponent(GameComponentsLookup.RwBotHiring);

    public void AddRwBotHiring(OcRwBotHiring newData) =>
        AddComponent(GameComponentsLookup.RwBotHiring, NewRwBotHiring(newData));

    public void ReplaceRwBotHiring(OcRwBotHiring newData) =>
        ReplaceComponent(GameComponentsLookup.RwBotHiring, NewRwBotHiring(newData));

    /// <summary>
    /// Brings over the hiring payload by reference. RwCard, RwChest and RwWeapon need their own
    /// Copy calls.
    /// </summary>
    public void CopyRwBotHiringTo(RwBotHiringComponent copyComponent) =>
        ReplaceRwBotHiring(copyComponent.Data);

    private RwBotHiringComponent NewRwBotHiring(OcRwBotHiring newData)
    {
        var component = CreateComponent<RwBotHiringComponent>(GameComponentsLookup.RwBotHiring);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 36. HasRwCard, not a comparison of this property with null, is the way to test for a
    /// card.
    /// </summary>
    public RwCardComponent RwCard =>
        (RwCardComponent)GetComponent(GameComponentsLookup.RwCard);

    public bool HasRwCard => HasComponent(GameComponentsLookup.RwCard);

    public void RemoveRwCard() => RemoveComponent(GameComponentsLookup.RwCard);

    public void AddRwCard(OcRwCard newData) =>
        AddComponent(GameComponentsLookup.RwCard, NewRwCard(newData));

    /// <summary>
    /// After this call RwCard.Data refers to newData, since NewRwCard has already assigned it by
    /// the time the base receives the component.
    /// </summary>
    public void ReplaceRwCard(OcRwCard newData) =>
        ReplaceComponent(GameComponentsLookup.RwCard, NewRwCard(newData));

    public void CopyRwCardTo(RwCardComponent copyComponent) =>
        ReplaceRwCard(copyComponent.Data);

    private RwCardComponent NewRwCard(OcRwCard newData)
    {
        var component = CreateComponent<RwCardComponent>(GameComponentsLookup.RwCard);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 37. The cast names RwChestComponent, so callers get its Data typed as OcRwChest without
    /// a cast of their own.
    /// </summary>
    public RwChestComponent RwChest =>
        (RwChestComponent)GetComponent(GameComponentsLookup.RwChest);

    public bool HasRwChest => HasComponent(GameComponentsLookup.RwChest);

    public void RemoveRwChest() => RemoveComponent(GameComponentsLookup.RwChest);

    public void AddRwChest(OcRwChest newData) =>
        AddComponent(GameComponentsLookup.RwChest, NewRwChest(newData));

    public void ReplaceRwChest(OcRwChest newData) =>
        ReplaceComponent(GameComponentsLookup.RwChest, NewRwChest(newData));

    /// <summary>
    /// Accepts the component and unwraps it, so a caller who has a bare OcRwChest should use
    /// ReplaceRwChest directly.
    /// </summary>
    public void CopyRwChestTo(RwChestComponent copyComponent) =>
        ReplaceRwChest(copyComponent.Data);

    private RwChestComponent NewRwChest(OcRwChest newData)
    {
        var component = CreateComponent<RwChestComponent>(GameComponentsLookup.RwChest);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 38. This holds an OcRwWeapon; the weapon selector and weapon target components lie in
    /// slots 9 and 50.
    /// </summary>
    public RwWeaponComponent RwWeapon =>
        (RwWeaponComponent)GetComponent(GameComponentsLookup.RwWeapon);

    public bool HasRwWeapon => HasComponent(GameComponentsLookup.RwWeapon);

    public void RemoveRwWeapon() => RemoveComponent(GameComponentsLookup.RwWeapon);

    public void AddRwWeapon(OcRwWeapon newData) =>
        AddComponent(GameComponentsLookup.RwWeapon, NewRwWeapon(newData));

    public void ReplaceRwWeapon(OcRwWeapon newData) =>
        ReplaceComponent(GameComponentsLookup.RwWeapon, NewRwWeapon(newData));

    /// <summary>
    /// Gives no sign of whether a weapon component was there before. A caller to whom that matters
    /// must ask HasRwWeapon first.
    /// </summary>
    public void CopyRwWeaponTo(RwWeaponComponent copyComponent) =>
        ReplaceRwWeapon(copyComponent.Data);

    private RwWeaponComponent NewRwWeapon(OcRwWeapon newData)
    {
        var component = CreateComponent<RwWeaponComponent>(GameComponentsLookup.RwWeapon);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 39. The name reads like an action, but this is a getter: it returns the stored
    /// component and sets nothing on any bot.
    /// </summary>
    public SetBotAllowedResourcesFromBuildingLevelComponent SetBotAllowedResourcesFromBuildingLevel =>
        (SetBotAllowedResourcesFromBuildingLevelComponent)GetComponent(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel);

    public bool HasSetBotAllowedResourcesFromBuildingLevel => HasComponent(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel);

    public void RemoveSetBotAllowedResourcesFromBuildingLevel() => RemoveComponent(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel);

    /// <summary>
    /// Add in front of a name that begins with Set: the call stores the payload that describes the
    /// setting. Applying it to bots is not done in this class.
    /// </summary>
    public void AddSetBotAllowedResourcesFromBuildingLevel(OcSetBotAllowedResourcesFromBuildingLevel newData) =>
        AddComponent(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel, NewSetBotAllowedResourcesFromBuildingLevel(newData));

    public void ReplaceSetBotAllowedResourcesFromBuildingLevel(OcSetBotAllowedResourcesFromBuildingLevel newData) =>
        ReplaceComponent(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel, NewSetBotAllowedResourcesFromBuildingLevel(newData));

    /// <summary>
    /// Copies the component whose name starts with Set; the method is not a setter for allowed
    /// resources. Both entities then use the same payload object.
    /// </summary>
    public void CopySetBotAllowedResourcesFromBuildingLevelTo(SetBotAllowedResourcesFromBuildingLevelComponent copyComponent) =>
        ReplaceSetBotAllowedResourcesFromBuildingLevel(copyComponent.Data);

    private SetBotAllowedResourcesFromBuildingLevelComponent NewSetBotAllowedResourcesFromBuildingLevel(OcSetBotAllowedResourcesFromBuildingLevel newData)
    {
        var component = CreateComponent<SetBotAllowedResourcesFromBuildingLevelComponent>(GameComponentsLookup.SetBotAllowedResourcesFromBuildingLevel);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 40. The three components with names of this pattern, in slots 39 to 41, are separate,
    /// so each needs its own test.
    /// </summary>
    public SetBotDamageFromBuildingLevelComponent SetBotDamageFromBuildingLevel =>
        (SetBotDamageFromBuildingLevelComponent)GetComponent(GameComponentsLookup.SetBotDamageFromBuildingLevel);

    public bool HasSetBotDamageFromBuildingLevel => HasComponent(GameComponentsLookup.SetBotDamageFromBuildingLevel);

    public void RemoveSetBotDamageFromBuildingLevel() => RemoveComponent(GameComponentsLookup.SetBotDamageFromBuildingLevel);

    public void AddSetBotDamageFromBuildingLevel(OcSetBotDamageFromBuildingLevel newData) =>
        AddComponent(GameComponentsLookup.SetBotDamageFromBuildingLevel, NewSetBotDamageFromBuildingLevel(newData));

    /// <summary>
    /// Accepts the damage payload only. The payloads for allowed resources and for the purchase
    /// multiplier have types of their own, so a mistaken argument does not compile.
    /// </summary>
    public void ReplaceSetBotDamageFromBuildingLevel(OcSetBotDamageFromBuildingLevel newData) =>
        ReplaceComponent(GameComponentsLookup.SetBotDamageFromBuildingLevel, NewSetBotDamageFromBuildingLevel(newData));

    public void CopySetBotDamageFromBuildingLevelTo(SetBotDamageFromBuildingLevelComponent copyComponent) =>
        ReplaceSetBotDamageFromBuildingLevel(copyComponent.Data);

    private SetBotDamageFromBuildingLevelComponent NewSetBotDamageFromBuildingLevel(OcSetBotDamageFromBuildingLevel newData)
    {
        var component = CreateComponent<SetBotDamageFromBuildingLevelComponent>(GameComponentsLookup.SetBotDamageFromBuildingLevel);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 41. What is stored is an object and not a number, so any multiplier has to be obtained
    /// from Data.
    /// </summary>
    public SetBotPurchaseMultFromBuildingLevelComponent SetBotPurchaseMultFromBuildingLevel =>
        (SetBotPurchaseMultFromBuildingLevelComponent)GetComponent(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel);

    public bool HasSetBotPurchaseMultFromBuildingLevel => HasComponent(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel);

    public void RemoveSetBotPurchaseMultFromBuildingLevel() => RemoveComponent(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel);

    public void AddSetBotPurchaseMultFromBuildingLevel(OcSetBotPurchaseMultFromBuildingLevel newData) =>
        AddComponent(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel, NewSetBotPurchaseMultFromBuildingLevel(newData));

    public void ReplaceSetBotPurchaseMultFromBuildingLevel(OcSetBotPurchaseMultFromBuildingLevel newData) =>
        ReplaceComponent(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel, NewSetBotPurchaseMultFromBuildingLevel(newData));

    /// <summary>
    /// The payload is shared after the copy, so tuning it for one building through its object also
    /// changes it for the other.
    /// </summary>
    public void CopySetBotPurchaseMultFromBuildingLevelTo(SetBotPurchaseMultFromBuildingLevelComponent copyComponent) =>
        ReplaceSetBotPurchaseMultFromBuildingLevel(copyComponent.Data);

    private SetBotPurchaseMultFromBuildingLevelComponent NewSetBotPurchaseMultFromBuildingLevel(OcSetBotPurchaseMultFromBuildingLevel newData)
    {
        var component = CreateComponent<SetBotPurchaseMultFromBuildingLevelComponent>(GameComponentsLookup.SetBotPurchaseMultFromBuildingLevel);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 42. Town hall and castle are different components here, and this class does not prevent
    /// an entity from having both.
    /// </summary>
    public TownHallComponent TownHall =>
        (TownHallComponent)GetComponent(GameComponentsLookup.TownHall);

    public bool HasTownHall => HasComponent(GameComponentsLookup.TownHall);

    public void RemoveTownHall() => RemoveComponent(GameComponentsLookup.TownHall);

    public void AddTownHall(OcTownHall newData) =>
        AddComponent(GameComponentsLookup.TownHall, NewTownHall(newData));

    public void ReplaceTownHall(OcTownHall newData) =>
        ReplaceComponent(GameComponentsLookup.TownHall, NewTownHall(newData));

    /// <summary>
    /// Uses Replace rather than Add, so copying onto an entity that already has a town hall is
    /// handled as a replacement and not as a second addition.
    /// </summary>
    public void CopyTownHallTo(TownHallComponent copyComponent) =>
        ReplaceTownHall(copyComponent.Data);

    private TownHallComponent NewTownHall(OcTownHall newData)
    {
        var component = CreateComponent<TownHallComponent>(GameComponentsLookup.TownHall);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 43. The tent is reached through Data, as the component has no other field.
    /// </summary>
    public TradeTentComponent TradeTent =>
        (TradeTentComponent)GetComponent(GameComponentsLookup.TradeTent);

    public bool HasTradeTent => HasComponent(GameComponentsLookup.TradeTent);

    public void RemoveTradeTent() => RemoveComponent(GameComponentsLookup.TradeTent);

    public void AddTradeTent(OcTradeTent newData) =>
        AddComponent(GameComponentsLookup.TradeTent, NewTradeTent(newData));

    /// <summary>
    /// The assignment to Data is done in NewTradeTent before the base is called, so code that the
    /// base may run during the replace sees the new tent and not a null.
    /// </summary>
    public void ReplaceTradeTent(OcTradeTent newData) =>
        ReplaceComponent(GameComponentsLookup.TradeTent, NewTradeTent(newData));

    public void CopyTradeTentTo(TradeTentComponent copyComponent) =>
        ReplaceTradeTent(copyComponent.Data);

    private TradeTentComponent NewTradeTent(OcTradeTent newData)
    {
        var component = CreateComponent<TradeTentComponent>(GameComponentsLookup.TradeTent);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 44. It differs from BuildingCharacterUpgrade in slot 3 in payload type as well as in
    /// name.
    /// </summary>
    public UnitUpgradeComponent UnitUpgrade =>
        (UnitUpgradeComponent)GetComponent(GameComponentsLookup.UnitUpgrade);

    public bool HasUnitUpgrade => HasComponent(GameComponentsLookup.UnitUpgrade);

    public void RemoveUnitUpgrade() => RemoveComponent(GameComponentsLookup.UnitUpgrade);

    public void AddUnitUpgrade(OcUnitUpgrade newData) =>
        AddComponent(GameComponentsLookup.UnitUpgrade, NewUnitUpgrade(newData));

    public void ReplaceUnitUpgrade(OcUnitUpgrade newData) =>
        ReplaceComponent(GameComponentsLookup.UnitUpgrade, NewUnitUpgrade(newData));

    /// <summary>
    /// Works on the component level: the OcUnitUpgrade is neither restarted nor advanced by being
    /// handed to a second entity here.
    /// </summary>
    public void CopyUnitUpgradeTo(UnitUpgradeComponent copyComponent) =>
        ReplaceUnitUpgrade(copyComponent.Data);

    private UnitUpgradeComponent NewUnitUpgrade(OcUnitUpgrade newData)
    {
        var component = CreateComponent<UnitUpgradeComponent>(GameComponentsLookup.UnitUpgrade);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 45. The payload field is Value, so readers write UnlockBuildingByDestroyResources.Value
    /// where the neighbouring components use Data.
    /// </summary>
    public UnlockBuildingByDestroyResourcesComponent UnlockBuildingByDestroyResources =>
        (UnlockBuildingByDestroyResourcesComponent)GetComponent(GameComponentsLookup.UnlockBuildingByDestroyResources);

    public bool HasUnlockBuildingByDestroyResources => HasComponent(GameComponentsLookup.UnlockBuildingByDestroyResources);

    public void RemoveUnlockBuildingByDestroyResources() => RemoveComponent(GameComponentsLookup.UnlockBuildingByDestroyResources);

    /// <summary>
    /// The parameter is named newValue after the field Value. Callers with named arguments must use
    /// that name here, and newData for the neighbouring components.
    /// </summary>
    public void AddUnlockBuildingByDestroyResources(OcUnlockBuildingByDestroyResources newValue) =>
        AddComponent(GameComponentsLookup.UnlockBuildingByDestroyResources, NewUnlockBuildingByDestroyResources(newValue));

    public void ReplaceUnlockBuildingByDestroyResources(OcUnlockBuildingByDestroyResources newValue) =>
        ReplaceComponent(GameComponentsLookup.UnlockBuildingByDestroyResources, NewUnlockBuildingByDestroyResources(newValue));

    /// <summary>
    /// Reads Value, not Data. That is the only difference from the Copy methods around it, and the
    /// same reference sharing applies.
    /// </summary>
    public void CopyUnlockBuildingByDestroyResourcesTo(UnlockBuildingByDestroyResourcesComponent copyComponent) =>
        ReplaceUnlockBuildingByDestroyResources(copyComponent.Value);

    private UnlockBuildingByDestroyResourcesComponent NewUnlockBuildingByDestroyResources(OcUnlockBuildingByDestroyResources newValue)
    {
        var component = CreateComponent<UnlockBuildingByDestroyResourcesComponent>(GameComponentsLookup.UnlockBuildingByDestroyResources);
        component.Value = newValue;
        return component;
    }

    /// <summary>
    /// Slot 46, directly before UpgradeByCastleLevelUp. The names differ in one word, so check
    /// which one is meant when editing either block.
    /// </summary>
    public UnlockByCastleLevelUpComponent UnlockByCastleLevelUp =>
        (UnlockByCastleLevelUpComponent)GetComponent(GameComponentsLookup.UnlockByCastleLevelUp);

    public bool HasUnlockByCastleLevelUp => HasComponent(GameComponentsLookup.UnlockByCastleLevelUp);

    public void RemoveUnlockByCastleLevelUp() => RemoveComponent(GameComponentsLookup.UnlockByCastleLevelUp);

    public void AddUnlockByCastleLevelUp(OcUnlockByCastleLevelUp newData) =>
        AddComponent(GameComponentsLookup.UnlockByCastleLevelUp, NewUnlockByCastleLevelUp(newData));

    /// <summary>
    /// Stores data only. Calling this does not unlock anything by itself in this class, whatever
    /// the castle's level is.
    /// </summary>
    public void ReplaceUnlockByCastleLevelUp(OcUnlockByCastleLevelUp newData) =>
        ReplaceComponent(GameComponentsLookup.UnlockByCastleLevelUp, NewUnlockByCastleLevelUp(newData));

    public void CopyUnlockByCastleLevelUpTo(UnlockByCastleLevelUpComponent copyComponent) =>
        ReplaceUnlockByCastleLevelUp(copyComponent.Data);

    private UnlockByCastleLevelUpComponent NewUnlockByCastleLevelUp(OcUnlockByCastleLevelUp newData)
    {
        var component = CreateComponent<UnlockByCastleLevelUpComponent>(GameComponentsLookup.UnlockByCastleLevelUp);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 47. It can stand beside UnlockByCastleLevelUp on one entity, as the two occupy
    /// different slots.
    /// </summary>
    public UpgradeByCastleLevelUpComponent UpgradeByCastleLevelUp =>
        (UpgradeByCastleLevelUpComponent)GetComponent(GameComponentsLookup.UpgradeByCastleLevelUp);

    public bool HasUpgradeByCastleLevelUp => HasComponent(GameComponentsLookup.UpgradeByCastleLevelUp);

    public void RemoveUpgradeByCastleLevelUp() => RemoveComponent(GameComponentsLookup.UpgradeByCastleLevelUp);

    public void AddUpgradeByCastleLevelUp(OcUpgradeByCastleLevelUp newData) =>
        AddComponent(GameComponentsLookup.UpgradeByCastleLevelUp, NewUpgradeByCastleLevelUp(newData));

    public void ReplaceUpgradeByCastleLevelUp(OcUpgradeByCastleLevelUp newData) =>
        ReplaceComponent(GameComponentsLookup.UpgradeByCastleLevelUp, NewUpgradeByCastleLevelUp(newData));

    /// <summary>
    /// The parameter's type keeps this apart from CopyUnlockByCastleLevelUpTo: passing the Unlock
    /// component here is a compile error.
    /// </summary>
    public void CopyUpgradeByCastleLevelUpTo(UpgradeByCastleLevelUpComponent copyComponent) =>
        ReplaceUpgradeByCastleLevelUp(copyComponent.Data);

    private UpgradeByCastleLevelUpComponent NewUpgradeByCastleLevelUp(OcUpgradeByCastleLevelUp newData)
    {
        var component = CreateComponent<UpgradeByCastleLevelUpComponent>(GameComponentsLookup.UpgradeByCastleLevelUp);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 48. The component exposes the OcUpgradeTrigger, so it is more than a flag, in contrast
    /// to IsPlayer and IsDestroyed.
    /// </summary>
    public UpgradeTriggerComponent UpgradeTrigger =>
        (UpgradeTriggerComponent)GetComponent(GameComponentsLookup.UpgradeTrigger);

    public bool HasUpgradeTrigger => HasComponent(GameComponentsLookup.UpgradeTrigger);

    public void RemoveUpgradeTrigger() => RemoveComponent(GameComponentsLookup.UpgradeTrigger);

    public void AddUpgradeTrigger(OcUpgradeTrigger newData) =>
        AddComponent(GameComponentsLookup.UpgradeTrigger, NewUpgradeTrigger(newData));

    public void ReplaceUpgradeTrigger(OcUpgradeTrigger newData) =>
        ReplaceComponent(GameComponentsLookup.UpgradeTrigger, NewUpgradeTrigger(newData));

    /// <summary>
    /// If trigger objects hold subscriptions or scene links, these belong to the one shared object.
    /// The copy refers to it and does not set up anything new.
    /// </summary>
    public void CopyUpgradeTriggerTo(UpgradeTriggerComponent copyComponent) =>
        ReplaceUpgradeTrigger(copyComponent.Data);

    private UpgradeTriggerComponent NewUpgradeTrigger(OcUpgradeTrigger newData)
    {
        var component = CreateComponent<UpgradeTriggerComponent>(GameComponentsLookup.UpgradeTrigger);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 49. Stored resources, if any, are the business of the OcWarehouse in Data; the
    /// component has no amounts of its own.
    /// </summary>
    public WarehouseComponent Warehouse =>
        (WarehouseComponent)GetComponent(GameComponentsLookup.Warehouse);

    public bool HasWarehouse => HasComponent(GameComponentsLookup.Warehouse);

    public void RemoveWarehouse() => RemoveComponent(GameComponentsLookup.Warehouse);

    public void AddWarehouse(OcWarehouse newData) =>
        AddComponent(GameComponentsLookup.Warehouse, NewWarehouse(newData));

    public void ReplaceWarehouse(OcWarehouse newData) =>
        ReplaceComponent(GameComponentsLookup.Warehouse, NewWarehouse(newData));

    /// <summary>
    /// Both entities point to one warehouse object afterwards. This is not a way to give the second
    /// entity a separate store with equal content.
    /// </summary>
    public void CopyWarehouseTo(WarehouseComponent copyComponent) =>
        ReplaceWarehouse(copyComponent.Data);

    private WarehouseComponent NewWarehouse(OcWarehouse newData)
    {
        var component = CreateComponent<WarehouseComponent>(GameComponentsLookup.Warehouse);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 50, the last of the components declared for buildings. The character components start
    /// at the next slot.
    /// </summary>
    public WeaponTargetComponent WeaponTarget =>
        (WeaponTargetComponent)GetComponent(GameComponentsLookup.WeaponTarget);

    public bool HasWeaponTarget => HasComponent(GameComponentsLookup.WeaponTarget);

    public void RemoveWeaponTarget() => RemoveComponent(GameComponentsLookup.WeaponTarget);

    public void AddWeaponTarget(OcWeaponTarget newData) =>
        AddComponent(GameComponentsLookup.WeaponTarget, NewWeaponTarget(newData));

    /// <summary>
    /// Points the entity to another OcWeaponTarget. The previous target object is not informed by
    /// this method.
    /// </summary>
    public void ReplaceWeaponTarget(OcWeaponTarget newData) =>
        ReplaceComponent(GameComponentsLookup.WeaponTarget, NewWeaponTarget(newData));

    public void CopyWeaponTargetTo(WeaponTargetComponent copyComponent) =>
        ReplaceWeaponTarget(copyComponent.Data);

    private WeaponTargetComponent NewWeaponTarget(OcWeaponTarget newData)
    {
        var component = CreateComponent<WeaponTargetComponent>(GameComponentsLookup.WeaponTarget);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 51. From here the payload types start with Cc instead of Oc, while storage and access
    /// work as before.
    /// </summary>
    public CharacterCounterTraderComponent CharacterCounterTrader =>
        (CharacterCounterTraderComponent)GetComponent(GameComponentsLookup.CharacterCounterTrader);

    public bool HasCharacterCounterTrader => HasComponent(GameComponentsLookup.CharacterCounterTrader);

    public void RemoveCharacterCounterTrader() => RemoveComponent(GameComponentsLookup.CharacterCounterTrader);

    public void AddCharacterCounterTrader(CcCounterTrader newData) =>
        AddComponent(GameComponentsLookup.CharacterCounterTrader, NewCharacterCounterTrader(newData));

    public void ReplaceCharacterCounterTrader(CcCounterTrader newData) =>
        ReplaceComponent(GameComponentsLookup.CharacterCounterTrader, NewCharacterCounterTrader(newData));

    /// <summary>
    /// A CcCounterTrader tied to one character stays that same object after the copy, so this
    /// entity then refers to the other character's trader data.
    /// </summary>
    public void CopyCharacterCounterTraderTo(CharacterCounterTraderComponent copyComponent) =>
        ReplaceCharacterCounterTrader(copyComponent.Data);

    private CharacterCounterTraderComponent NewCharacterCounterTrader(CcCounterTrader newData)
    {
        var component = CreateComponent<CharacterCounterTraderComponent>(GameComponentsLookup.CharacterCounterTrader);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 52. A character entity can be asked for it safely with HasCharacterResourceHarvest,
    /// which needs no cast and no payload.
    /// </summary>
    public CharacterResourceHarvestComponent CharacterResourceHarvest =>
        (CharacterResourceHarvestComponent)GetComponent(GameComponentsLookup.CharacterResourceHarvest);

    public bool HasCharacterResourceHarvest => HasComponent(GameComponentsLookup.CharacterResourceHarvest);

    public void RemoveCharacterResourceHarvest() => RemoveComponent(GameComponentsLookup.CharacterResourceHarvest);

    public void AddCharacterResourceHarvest(CcResourceHarvest newData) =>
        AddComponent(GameComponentsLookup.CharacterResourceHarvest, NewCharacterResourceHarvest(newData));

    /// <summary>
    /// Starts from a component filled with newData only; nothing about a harvest in progress is
    /// carried over from the old holder.
    /// </summary>
    public void ReplaceCharacterResourceHarvest(CcResourceHarvest newData) =>
        ReplaceComponent(GameComponentsLookup.CharacterResourceHarvest, NewCharacterResourceHarvest(newData));

    public void CopyCharacterResourceHarvestTo(CharacterResourceHarvestComponent copyComponent) =>
        ReplaceCharacterResourceHarvest(copyComponent.Data);

    private CharacterResourceHarvestComponent NewCharacterResourceHarvest(CcResourceHarvest newData)
    {
        var component = CreateComponent<CharacterResourceHarvestComponent>(GameComponentsLookup.CharacterResourceHarvest);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 53. The bot that produces transporters has a component of its own in slot 27, with a
    /// payload of another type.
    /// </summary>
    public CharacterResourceTransporterComponent CharacterResourceTransporter =>
        (CharacterResourceTransporterComponent)GetComponent(GameComponentsLookup.CharacterResourceTransporter);

    public bool HasCharacterResourceTransporter => HasComponent(GameComponentsLookup.CharacterResourceTransporter);

    public void RemoveCharacterResourceTransporter() => RemoveComponent(GameComponentsLookup.CharacterResourceTransporter);

    public void AddCharacterResourceTransporter(CcResourceTransporter newData) =>
        AddComponent(GameComponentsLookup.CharacterResourceTransporter, NewCharacterResourceTransporter(newData));

    public void ReplaceCharacterResourceTransporter(CcResourceTransporter newData) =>
        ReplaceComponent(GameComponentsLookup.CharacterResourceTransporter, NewCharacterResourceTransporter(newData));

    /// <summary>
    /// Transfers just the transporter payload. Data that the source entity keeps in other
    /// components, such as its transform, does not come with it.
    /// </summary>
    public void CopyCharacterResourceTransporterTo(CharacterResourceTransporterComponent copyComponent) =>
        ReplaceCharacterResourceTransporter(copyComponent.Data);

    private CharacterResourceTransporterComponent NewCharacterResourceTransporter(CcResourceTransporter newData)
    {
        var component = CreateComponent<CharacterResourceTransporterComponent>(GameComponentsLookup.CharacterResourceTransporter);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 54. CcSeller is reached as CharacterSeller.Data; the getter itself never returns the
    /// bare payload.
    /// </summary>
    public CharacterSellerComponent CharacterSeller =>
        (CharacterSellerComponent)GetComponent(GameComponentsLookup.CharacterSeller);

    public bool HasCharacterSeller => HasComponent(GameComponentsLookup.CharacterSeller);

    public void RemoveCharacterSeller() => RemoveComponent(GameComponentsLookup.CharacterSeller);

    public void AddCharacterSeller(CcSeller newData) =>
        AddComponent(GameComponentsLookup.CharacterSeller, NewCharacterSeller(newData));

    /// <summary>
    /// When called during iteration over a collection of such components, note that the entity ends
    /// up with the component built here, so the one in hand may no longer be the stored one.
    /// </summary>
    public void ReplaceCharacterSeller(CcSeller newData) =>
        ReplaceComponent(GameComponentsLookup.CharacterSeller, NewCharacterSeller(newData));

    public void CopyCharacterSellerTo(CharacterSellerComponent copyComponent) =>
        ReplaceCharacterSeller(copyComponent.Data);

    private CharacterSellerComponent NewCharacterSeller(CcSeller newData)
    {
        var component = CreateComponent<CharacterSellerComponent>(GameComponentsLookup.CharacterSeller);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 55. CharacterCounterTrader in slot 51 is a different component, so a test for one kind
    /// of trader does not cover the other.
    /// </summary>
    public CharacterTraderComponent CharacterTrader =>
        (CharacterTraderComponent)GetComponent(GameComponentsLookup.CharacterTrader);

    public bool HasCharacterTrader => HasComponent(GameComponentsLookup.CharacterTrader);

    public void RemoveCharacterTrader() => RemoveComponent(GameComponentsLookup.CharacterTrader);

    public void AddCharacterTrader(CcTrader newData) =>
        AddComponent(GameComponentsLookup.CharacterTrader, NewCharacterTrader(newData));

    public void ReplaceCharacterTrader(CcTrader newData) =>
        ReplaceComponent(GameComponentsLookup.CharacterTrader, NewCharacterTrader(newData));

    /// <summary>
    /// Can be reached through CopyComponentTo as well, which arrives here once it has recognised
    /// the class. Calling it directly saves that search when the type is known.
    /// </summary>
    public void CopyCharacterTraderTo(CharacterTraderComponent copyComponent) =>
        ReplaceCharacterTrader(copyComponent.Data);

    private CharacterTraderComponent NewCharacterTrader(CcTrader newData)
    {
        var component = CreateComponent<CharacterTraderComponent>(GameComponentsLookup.CharacterTrader);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Slot 56. Returns the wrapper; the view class with the same name as the property is found in
    /// CharacterView.Value.
    /// </summary>
    public CharacterViewComponent CharacterView =>
        (CharacterViewComponent)GetComponent(GameComponentsLookup.CharacterView);

    public bool HasCharacterView => HasComponent(GameComponentsLookup.CharacterView);

    public void RemoveCharacterView() => RemoveComponent(GameComponentsLookup.CharacterView);

    /// <summary>
    /// Takes the view itself. In the parameter list CharacterView is the class, whereas in an
    /// expression inside this class it would be this entity's component.
    /// </summary>
    public void AddCharacterView(CharacterView newValue) =>
        AddComponent(GameComponentsLookup.CharacterView, NewCharacterView(newValue));

    public void ReplaceCharacterView(CharacterView newValue) =>
        ReplaceComponent(GameComponentsLookup.CharacterView, NewCharacterView(newValue));

    /// <summary>
    /// Passes on Value, so two entities then refer to one view. The copy creates no second view for
    /// this entity.
    /// </summary>
    public void CopyCharacterViewTo(CharacterViewComponent copyComponent) =>
        ReplaceCharacterView(copyComponent.Value);

    private CharacterViewComponent NewCharacterView(CharacterView newValue)
    {
        var component = CreateComponent<CharacterViewComponent>(GameComponentsLookup.CharacterView);
        component.Value = newValue;
        return component;
    }

    /// <summary>
    /// Slot 57. Select in the component's name, Selector in the payload type, and the building
    /// version has Selector in both.
    /// </summary>
    public CharacterWeaponSelectComponent CharacterWeaponSelect =>
        (CharacterWeaponSelectComponent)GetComponent(GameComponentsLookup.CharacterWeaponSelect);

    public bool HasCharacterWeaponSelect => HasComponent(GameComponentsLookup.CharacterWeaponSelect);

    public void RemoveCharacterWeaponSelect() => RemoveComponent(GameComponentsLookup.CharacterWeaponSelect);

    public void AddCharacterWeaponSelect(CcWeaponSelector newData) =>
        AddComponent(GameComponentsLookup.CharacterWeaponSelect, NewCharacterWeaponSelect(newData));

    public void ReplaceCharacterWeaponSelect(CcWeaponSelector newData) =>
        ReplaceComponent(GameComponentsLookup.CharacterWeaponSelect, NewCharacterWeaponSelect(newData));

    /// <summary>
    /// Shares the CcWeaponSelector, so a selection kept inside that object would be common to both
    /// entities after the copy.
    /// </summary>
    public void CopyCharacterWeaponSelectTo(CharacterWeaponSelectComponent copyComponent) =>
        ReplaceCharacterWeaponSelect(copyComponent.Data);

    private CharacterWeaponSelectComponent NewCharacterWeaponSelect(CcWeaponSelector newData)
    {
        var component = CreateComponent<CharacterWeaponSelectComponent>(GameComponentsLookup.CharacterWeaponSelect);
        component.Data = newData;
        return component;
    }

    /// <summary>
    /// Stored as presence and not as a value: the flag is true exactly when slot 58 is filled.
    /// There is no Add, Replace or Remove for it; assigning true or false covers them.
    /// </summary>
    public bool IsPlayer
    {
        get => HasComponent(GameComponentsLookup.Player);
        // Acts on this entity alone. GameContext.IsPlayer takes a different route, through
        // SetUnique and the present PlayerEntity, and is the one to use when the context's single
        // player is meant.
        set => SetFlag(GameComponentsLookup.Player, value, PlayerComponent);
    }

    /// <summary>
    /// Slot 59. The component wraps the scene transform, so a position is reached through
    /// Transform.Value and not through Transform.
    /// </summary>
    public TransformComponent Transform =>
        (TransformComponent)GetComponent(GameComponentsLookup.Transform);

    public bool HasTransform => HasComponent(GameComponentsLookup.Transform);

    public void RemoveTransform() => RemoveComponent(GameComponentsLookup.Transform);

    /// <summary>
    /// The parameter is of the type Transform, while the property Transform has the type
    /// TransformComponent; C# picks the type here because a type is expected.
    /// </summary>
    public void AddTransform(Transform newValue) =>
        AddComponent(GameComponentsLookup.Transform, NewTransform(newValue));

    public void ReplaceTransform(Transform newValue) =>
        ReplaceComponent(GameComponentsLookup.Transform, NewTransform(newValue));

    /// <summary>
    /// Both entities get the same transform value passed along. This is an assignment of Value and
    /// not a step that moves this entity to the source's place.
    /// </summary>
    public void CopyTransformTo(TransformComponent copyComponent) =>
        ReplaceTransform(copyComponent.Value);

    private TransformComponent NewTransform(Transform newValue)
    {
        var component = CreateComponent<TransformComponent>(GameComponentsLookup.Transform);
        component.Value = newValue;
        return component;
    }

    /// <summary>
    /// Slot 60. Value is the list as stored, so adding a view to it changes the entity's list in
    /// place, without a replace.
    /// </summary>
    public UiViewsComponent UiViews =>
        (UiViewsComponent)GetComponent(GameComponentsLookup.UiViews);

    public bool HasUiViews => HasComponent(GameComponentsLookup.UiViews);

    public void RemoveUiViews() => RemoveComponent(GameComponentsLookup.UiViews);

    /// <summary>
    /// Keeps the caller's list, not a copy. If the caller goes on to add a fourth view to a list of
    /// three, this component has four as well; pass a separate list if that is not wanted.
    /// </summary>
    public void AddUiViews(List<UiView> newValue) =>
        AddComponent(GameComponentsLookup.UiViews, NewUiViews(newValue));

    public void ReplaceUiViews(List<UiView> newValue) =>
        ReplaceComponent(GameComponentsLookup.UiViews, NewUiViews(newValue));

    /// <summary>
    /// Sends the list through CopyList first, unlike the payloads above, which are passed on
    /// directly. Without that step both entities would hold one list, and adding a view for one
    /// would add it for the other.
    /// </summary>
    public void CopyUiViewsTo(UiViewsComponent copyComponent) =>
        ReplaceUiViews(CopyList(copyComponent.Value));

    /// <summary>
    /// Stores what it is given. The separation of lists happens in CopyUiViewsTo, so a new caller
    /// of this method has to decide by itself who owns the list.
    /// </summary>
    private UiViewsComponent NewUiViews(List<UiView> newValue)
    {
        var component = CreateComponent<UiViewsComponent>(GameComponentsLookup.UiViews);
        component.Value = newValue;
        return component;
    }

    /// <summary>
    /// Slot 61. The payload type is VfxContainerView, so Value is a view although the component's
    /// name does not say so.
    /// </summary>
    public VfxContainerComponent VfxContainer =>
        (VfxContainerComponent)GetComponent(GameComponentsLookup.VfxContainer);

    public bool HasVfxContainer => HasComponent(GameComponentsLookup.VfxContainer);

    public void RemoveVfxContainer() => RemoveComponent(GameComponentsLookup.VfxContainer);

    public void AddVfxContainer(VfxContainerView newValue) =>
        AddComponent(GameComponentsLookup.VfxContainer, NewVfxContainer(newValue));

    public void ReplaceVfxContainer(VfxContainerView newValue) =>
        ReplaceComponent(GameComponentsLookup.VfxContainer, NewVfxContainer(newValue));

    /// <summary>
    /// Refers this entity to the same container view as the source. Effects placed in it through
    /// either entity go to one container.
    /// </summary>
    public void CopyVfxContainerTo(VfxContainerComponent copyComponent) =>
        ReplaceVfxContainer(copyComponent.Value);

    private VfxContainerComponent NewVfxContainer(VfxContainerView newValue)
    {
        var component = CreateComponent<VfxContainerComponent>(GameComponentsLookup.VfxContainer);
        component.Value = newValue;
        return component;
    }

    /// <summary>
    /// Slot 62. The field is Values, in the plural, for the settings object of type
    /// DestroyWhenPlayerStayTimeValues.
    /// </summary>
    public DestroyWhenPlayerStayTimeComponent DestroyWhenPlayerStayTime =>
        (DestroyWhenPlayerStayTimeComponent)GetComponent(GameComponentsLookup.DestroyWhenPlayerStayTime);

    public bool HasDestroyWhenPlayerStayTime => HasComponent(GameComponentsLookup.DestroyWhenPlayerStayTime);

    public void RemoveDestroyWhenPlayerStayTime() => RemoveComponent(GameComponentsLookup.DestroyWhenPlayerStayTime);

    /// <summary>
    /// Stores the settings only. No clock starts here and the entity's Destroyed flag is not
    /// changed.
    /// </summary>
    public void AddDestroyWhenPlayerStayTime(DestroyWhenPlayerStayTimeValues newValues) =>
        AddComponent(GameComponentsLookup.DestroyWhenPlayerStayTime, NewDestroyWhenPlayerStayTime(newValues));

    public void ReplaceDestroyWhenPlayerStayTime(DestroyWhenPlayerStayTimeValues newValues) =>
        ReplaceComponent(GameComponentsLookup.DestroyWhenPlayerStayTime, NewDestroyWhenPlayerStayTime(newValues));

    /// <summary>
    /// Hands Values over as one piece. The individual settings are not read here, so a new setting
    /// inside that type needs no change in this method.
    /// </summary>
    public void CopyDestroyWhenPlayerStayTimeTo(DestroyWhenPlayerStayTimeComponent copyComponent) =>
        ReplaceDestroyWhenPlayerStayTime(copyComponent.Values);

    private DestroyWhenPlayerStayTimeComponent NewDestroyWhenPlayerStayTime(DestroyWhenPlayerStayTimeValues newValues)
    {
        var component = CreateComponent<DestroyWhenPlayerStayTimeComponent>(GameComponentsLookup.DestroyWhenPlayerStayTime);
        component.Values = newValues;
        return component;
    }

    /// <summary>
    /// Slot 63. GiveItemOnDestroy in slot 65 is similar in name and has its own Values type; an
    /// entity may have both.
    /// </summary>
    public DropItemOnDestroyComponent DropItemOnDestroy =>
        (DropItemOnDestroyComponent)GetComponent(GameComponentsLookup.DropItemOnDestroy);

    public bool HasDropItemOnDestroy => HasComponent(GameComponentsLookup.DropItemOnDestroy);

    public void RemoveDropItemOnDestroy() => RemoveComponent(GameComponentsLookup.DropItemOnDestroy);

    public void AddDropItemOnDestroy(DropItemOnDestroyValues newValues) =>
        AddComponent(GameComponentsLookup.DropItemOnDestroy, NewDropItemOnDestroy(newValues));

    /// <summary>
    /// Replaces the complete settings. To alter one of them, prepare a full DropItemOnDestroyValues
    /// first, since this method does not combine old and new.
    /// </summary>
    public void ReplaceDropItemOnDestroy(DropItemOnDestroyValues newValues) =>
        ReplaceComponent(GameComponentsLookup.DropItemOnDestroy, NewDropItemOnDestroy(newValues));

    /// <summary>
    /// Copying does not drop an item. It equips this entity with the source's settings, and what
    /// follows from them is decided elsewhere.
    /// </summary>
    public void CopyDropItemOnDestroyTo(DropItemOnDestroyComponent copyComponent) =>
        ReplaceDropItemOnDestroy(copyComponent.Values);

    private DropItemOnDestroyComponent NewDropItemOnDestroy(DropItemOnDestroyValues newValues)
    {
        var component = CreateComponent<DropItemOnDestroyComponent>(GameComponentsLookup.DropItemOnDestroy);
        component.Values = newValues;
        return component;
    }

    /// <summary>
    /// Slot 64. VirtualCamera may be null while TriggerZone is expected to be set, so a reader has
    /// to test the camera but not the zone.
    /// </summary>
    public DynamicCameraZoneComponent DynamicCameraZone =>
        (DynamicCameraZoneComponent)GetComponent(GameComponentsLookup.DynamicCameraZone);

    public bool HasDynamicCameraZone => HasComponent(GameComponentsLookup.DynamicCameraZone);

    public void RemoveDynamicCameraZone() => RemoveComponent(GameComponentsLookup.DynamicCameraZone);

    /// <summary>
    /// A zone without a camera is allowed: pass null for newVirtualCamera. Since the parameter has
    /// no default, the absence is visible in the call.
    /// </summary>
    public void AddDynamicCameraZone(TriggerZone newTriggerZone, VirtualCamera? newVirtualCamera) =>
        AddComponent(GameComponentsLookup.DynamicCameraZone, NewDynamicCameraZone(newTriggerZone, newVirtualCamera));

    /// <summary>
    /// Passing null for the camera removes the old one; it does not mean leave it unchanged. To
    /// keep it while changing the zone, pass DynamicCameraZone.VirtualCamera.
    /// </summary>
    public void ReplaceDynamicCameraZone(TriggerZone newTriggerZone, VirtualCamera? newVirtualCamera) =>
        ReplaceComponent(GameComponentsLookup.DynamicCameraZone, NewDynamicCameraZone(newTriggerZone, newVirtualCamera));

    /// <summary>
    /// Zone and camera are passed on together, a null camera included, so a source without a camera
    /// also leaves this entity without one.
    /// </summary>
    public void CopyDynamicCameraZoneTo(DynamicCameraZoneComponent copyComponent) =>
        ReplaceDynamicCameraZone(copyComponent.TriggerZone, copyComponent.VirtualCamera);

    /// <summary>
    /// Assigns the camera without a condition, for the same reason as the collider in
    /// NewProductionCurrency: null must overwrite whatever was there.
    /// </summary>
    private DynamicCameraZoneComponent NewDynamicCameraZone(TriggerZone newTriggerZone, VirtualCamera? newVirtualCamera)
    {
        var component = CreateComponent<DynamicCameraZoneComponent>(GameComponentsLookup.DynamicCameraZone);
        component.TriggerZone = newTriggerZone;
        component.VirtualCamera = newVirtualCamera;
        return component;
    }

    /// <summary>
    /// Slot 65. Giving and dropping use different classes for their settings, so the compiler keeps
    /// the two sets of calls apart.
    /// </summary>
    public GiveItemOnDestroyComponent GiveItemOnDestroy =>
        (GiveItemOnDestroyComponent)GetComponent(GameComponentsLookup.GiveItemOnDestroy);

    public bool HasGiveItemOnDestroy => HasComponent(GameComponentsLookup.GiveItemOnDestroy);

    public void RemoveGiveItemOnDestroy() => RemoveComponent(GameComponentsLookup.GiveItemOnDestroy);

    public void AddGiveItemOnDestroy(GiveItemOnDestroyValues newValues) =>
        AddComponent(GameComponentsLookup.GiveItemOnDestroy, NewGiveItemOnDestroy(newValues));

    public void ReplaceGiveItemOnDestroy(GiveItemOnDestroyValues newValues) =>
        ReplaceComponent(GameComponentsLookup.GiveItemOnDestroy, NewGiveItemOnDestroy(newValues));

    /// <summary>
    /// The source keeps its component, so after this call both entities are set up to give an item.
    /// </summary>
    public void CopyGiveItemOnDestroyTo(GiveItemOnDestroyComponent copyComponent) =>
        ReplaceGiveItemOnDestroy(copyComponent.Values);

    private GiveItemOnDestroyComponent NewGiveItemOnDestroy(GiveItemOnDestroyValues newValues)
    {
        var component = CreateComponent<GiveItemOnDestroyComponent>(GameComponentsLookup.GiveItemOnDestroy);
        component.Values = newValues;
        return component;
    }

    /// <summary>
    /// Slot 66. Holds settings in Values; the component does not itself expose a Guid.
    /// </summary>
    public SaveDestroyedMapGuidComponent SaveDestroyedMapGuid =>
        (SaveDestroyedMapGuidComponent)GetComponent(GameComponentsLookup.SaveDestroyedMapGuid);

    public bool HasSaveDestroyedMapGuid => HasComponent(GameComponentsLookup.SaveDestroyedMapGuid);

    public void RemoveSaveDestroyedMapGuid() => RemoveComponent(GameComponentsLookup.SaveDestroyedMapGuid);

    public void AddSaveDestroyedMapGuid(SaveDestroyedMapGuidValues newValues) =>
        AddComponent(GameComponentsLookup.SaveDestroyedMapGuid, NewSaveDestroyedMapGuid(newValues));

    public void ReplaceSaveDestroyedMapGuid(SaveDestroyedMapGuidValues newValues) =>
        ReplaceComponent(GameComponentsLookup.SaveDestroyedMapGuid, NewSaveDestroyedMapGuid(newValues));

    /// <summary>
    /// Takes over the source's Values unchanged. If they identify a particular map object, this
    /// entity then has the same identification.
    /// </summary>
    public void CopySaveDestroyedMapGuidTo(SaveDestroyedMapGuidComponent copyComponent) =>
        ReplaceSaveDestroyedMapGuid(copyComponent.Values);

    private SaveDestroyedMapGuidComponent NewSaveDestroyedMapGuid(SaveDestroyedMapGuidValues newValues)
    {
        var component = CreateComponent<SaveDestroyedMapGuidComponent>(GameComponentsLookup.SaveDestroyedMapGuid);
        component.Values = newValues;
        return component;
    }

    /// <summary>
    /// Slot 67. The component refers to a TriggerZone, which DynamicCameraZone also uses, yet the
    /// two are stored and replaced separately.
    /// </summary>
    public CurrenciesExchangeComponent CurrenciesExchange =>
        (CurrenciesExchangeComponent)GetComponent(GameComponentsLookup.CurrenciesExchange);

    public bool HasCurrenciesExchange => HasComponent(GameComponentsLookup.CurrenciesExchange);

    public void RemoveCurrenciesExchange() => RemoveComponent(GameComponentsLookup.CurrenciesExchange);

    public void AddCurrenciesExchange(TriggerZone newTriggerZone) =>
        AddComponent(GameComponentsLookup.CurrenciesExchange, NewCurrenciesExchange(newTriggerZone));

    public void ReplaceCurrenciesExchange(TriggerZone newTriggerZone) =>
        ReplaceComponent(GameComponentsLookup.CurrenciesExchange, NewCurrenciesExchange(newTriggerZone));

    /// <summary>
    /// The field is spelled triggerZone with a small t, in contrast to TriggerZone in
    /// DynamicCameraZoneComponent. C# is case-sensitive, so the spelling has to be kept.
    /// </summary>
    public void CopyCurrenciesExchangeTo(CurrenciesExchangeComponent copyComponent) =>
        ReplaceCurrenciesExchange(copyComponent.triggerZone);

    /// <summary>
    /// Parameter naming follows the usual pattern, newTriggerZone, although the field it fills
    /// begins with a small letter.
    /// </summary>
    private CurrenciesExchangeComponent NewCurrenciesExchange(TriggerZone newTriggerZone)
    {
        var component = CreateComponent<CurrenciesExchangeComponent>(GameComponentsLookup.CurrenciesExchange);
        component.triggerZone = newTriggerZone;
        return component;
    }

    /// <summary>
    /// True exactly when slot 68 is filled. The cleanup system is built on the group for this
    /// component, so setting the flag only marks the entity; its methods can still be called until
    /// that system has run.
    /// </summary>
    public bool IsDestroyed
    {
        get => HasComponent(GameComponentsLookup.Destroyed);
        // Assigning false passes the same shared marker with value false, so one line serves both
        // directions. Like the player flag, it needs no component to be created.
        set => SetFlag(GameComponentsLookup.Destroyed, value, DestroyedComponent);
    }

    /// <summary>
    /// Slot 69. Type and property share the name BotCanvasParent, as with BuildingSquadRepair; the
    /// cast refers to the type.
    /// </summary>
    public BotCanvasParent BotCanvasParent =>
        (BotCanvasParent)GetComponent(GameComponentsLookup.BotCanvasParent);

    public bool HasBotCanvasParent => HasComponent(GameComponentsLookup.BotCanvasParent);

    public void RemoveBotCanvasParent() => RemoveComponent(GameComponentsLookup.BotCanvasParent);

    /// <summary>
    /// Takes the list that goes into the component and stores it as it is. The singular in the
    /// method's name refers to the component, which may hold several parents.
    /// </summary>
    public void AddBotCanvasParent(List<UiViewCanvasParent> newUiViewCanvasParents) =>
        AddComponent(GameComponentsLookup.BotCanvasParent, NewBotCanvasParent(newUiViewCanvasParents));

    public void ReplaceBotCanvasParent(List<UiViewCanvasParent> newUiViewCanvasParents) =>
        ReplaceComponent(GameComponentsLookup.BotCanvasParent, NewBotCanvasParent(newUiViewCanvasParents));

    /// <summary>
    /// Copies by way of CopyList, like CopyUiViewsTo: adding or removing a canvas parent on one
    /// entity should not show up on the other.
    /// </summary>
    public void CopyBotCanvasParentTo(BotCanvasParent copyComponent) =>
        ReplaceBotCanvasParent(CopyList(copyComponent.UiViewCanvasParents));

    /// <summary>
    /// Does not look into the list, so an empty one is stored like any other and HasBotCanvasParent
    /// is then true.
    /// </summary>
    private BotCanvasParent NewBotCanvasParent(List<UiViewCanvasParent> newUiViewCanvasParents)
    {
        var component = CreateComponent<BotCanvasParent>(GameComponentsLookup.BotCanvasParent);
        component.UiViewCanvasParents = newUiViewCanvasParents;
        return component;
    }

    /// <summary>
    /// Slot 70. Holds the delegates registered through SubscribeDestroyed. Callers normally
    /// subscribe there and do not touch this component.
    /// </summary>
    public GameDestroyedListenerComponent GameDestroyedListener =>
        (GameDestroyedListenerComponent)GetComponent(GameComponentsLookup.GameDestroyedListener);

    public bool HasGameDestroyedListener => HasComponent(GameComponentsLookup.GameDestroyedListener);

    public void RemoveGameDestroyedListener() => RemoveComponent(GameComponentsLookup.GameDestroyedListener);

    /// <summary>
    /// Has no parameters, since a listener component begins without subscribers supplied from here.
    /// That is also why there is no private New method for it.
    /// </summary>
    public void AddGameDestroyedListener() => AddComponent(GameComponentsLookup.GameDestroyedListener, CreateComponent<GameDestroyedListenerComponent>(GameComponentsLookup.GameDestroyedListener));

    /// <summary>
    /// Puts back the very component that is already stored, so its subscribers are kept. The getter
    /// is evaluated first, and the entity must therefore have a listener component when this is
    /// called.
    /// </summary>
    public void ReplaceGameDestroyedListener() => ReplaceComponent(GameComponentsLookup.GameDestroyedListener, GameDestroyedListener);

    /// <summary>
    /// Registers a callback for the moment the entity is flagged as destroyed. The returned handle
    /// is tied to UnsubscribeDestroyed, so keep it and dispose of it to end the subscription. With
    /// invokeOnSubscribe the callback also runs for a flag that is already set.
    /// </summary>
    public IDisposable SubscribeDestroyed(OnGameDestroyed value, bool invokeOnSubscribe)
    {
        // UnsubscribeDestroyed goes along as the undo action, so its parameters must stay in the
        // form that Subscribe expects.
        var handle = Subscribe<GameDestroyedListenerComponent, OnGameDestroyed>(GameComponentsLookup.GameDestroyedListener, value, UnsubscribeDestroyed);
        // Covers a late subscriber: the flag was set earlier, and without this call the subscriber
        // would not hear of that change. With the flag unset, or invokeOnSubscribe false, nothing
        // is called now. The call is made before the handle is returned, so the callback cannot
        // rely on the caller having stored it.
        if (invokeOnSubscribe && HasComponent(GameComponentsLookup.Destroyed))
            value(this);
        return handle;
    }

    /// <summary>
    /// The creationIndex is passed on unchanged with the delegate for the base class to judge. The
    /// delegate has to be equal to the subscribed one, so a newly written lambda with the same body
    /// will not do.
    /// </summary>
    public void UnsubscribeDestroyed(int creationIndex, OnGameDestroyed value) =>
        Unsubscribe(GameComponentsLookup.GameDestroyedListener, creationIndex, value);

    /// <summary>
    /// Copies one component of unknown class into this entity. The argument is the source and is
    /// only read. Null matches none of the type patterns, and neither does a class without a case;
    /// both leave the entity as it is, without an exception. GameDestroyedListenerComponent has no
    /// case, so subscribers are not carried over to the copy.
    /// </summary>
    public override void CopyComponentTo(IComponent? component)
    {
        // Selects by run-time class, not by slot. A new component with data needs a case here as
        // well as its Copy method; without one the code still compiles and the component is passed
        // over in silence.
        switch (component)
        {
            // The pattern both tests and converts, so source is already typed and not null when
            // the Copy method reads its field.
            case BallistaComponent source:
                CopyBallistaTo(source);
                break;
            case BuildingAttackComponent source:
                CopyBuildingAttackTo(source);
                break;
            case BuildingCharacterLevelComponent source:
                CopyBuildingCharacterLevelTo(source);
                break;
            case BuildingCharacterUpgradeComponent source:
                CopyBuildingCharacterUpgradeTo(source);
                break;
            case BuildingCollectionZoneComponent source:
                CopyBuildingCollectionZoneTo(source);
                break;
            case BuildingInfoComponent source:
                CopyBuildingInfoTo(source);
                break;
            // Matches the component class, which has no suffix. Its payload, OcSquadRepair, is
            // never what arrives here.
            case BuildingSquadRepair source:
                CopyBuildingSquadRepairTo(source);
                break;
            case BuildingTargetComponent source:
                CopyBuildingTargetTo(source);
                break;
            // The case names BuildingViewComponent, because the switch sees components; a bare
            // BuildingView would not be recognised as one.
            case BuildingViewComponent source:
                CopyBuildingViewTo(source);
                break;
            case BuildingWeaponSelectorComponent source:
                CopyBuildingWeaponSelectorTo(source);
                break;
            case BuildTriggerComponent source:
                CopyBuildTriggerTo(source);
                break;
            case CashierComponent source:
                CopyCashierTo(source);
                break;
            case CastleComponent source:
                CopyCastleTo(source);
                break;
            case CastleExpandMainComponent source:
                CopyCastleExpandMainTo(source);
                break;
            case CastleMainLevelComponent source:
                CopyCastleMainLevelTo(source);
                break;
            case CounterComponent source:
                CopyCounterTo(source);
                break;
            // Takes CanProduce along with Data, so an entity copied this way can or cannot produce
            // just as its source could at that time.
            case ForgeZoneComponent source:
                CopyForgeZoneTo(source);
                break;
            case HireRecruitsComponent source:
                CopyHireRecruitsTo(source);
                break;
            case InteractiveObjectExtendProcessComponent source:
                CopyInteractiveObjectExtendProcessTo(source);
                break;
            case OpenIslandComponent source:
                CopyOpenIslandTo(source);
                break;
            case OverrideInteractiveObjectsComponent source:
                CopyOverrideInteractiveObjectsTo(source);
                break;
            case ProduceZoneComponent source:
                CopyProduceZoneTo(source);
                break;
            // Copies the running state with the data. Whoever wants the new entity to start with
            // an empty queue must replace the component after the copy.
            case ProductionAdvancedCharacterComponent source:
                CopyProductionAdvancedCharacterTo(source);
                break;
            case ProductionCharacterComponent source:
                CopyProductionCharacterTo(source);
                break;
            case ProductionCounterTraderBotComponent source:
                CopyProductionCounterTraderBotTo(source);
                break;
            // Includes the accumulated time, so the target does not start from 0 unless the source
            // stood at 0.
            case ProductionCurrencyComponent source:
                CopyProductionCurrencyTo(source);
                break;
            case ProductionResourcesBotComponent source:
                CopyProductionResourcesBotTo(source);
                break;
            case ProductionResourcesTransportBotComponent source:
                CopyProductionResourcesTransportBotTo(source);
                break;
            case ProductionSellerBotComponent source:
                CopyProductionSellerBotTo(source);
                break;
            case ProductionTraderBotComponent source:
                CopyProductionTraderBotTo(source);
                break;
            case ResourceConverterComponent source:
                CopyResourceConverterTo(source);
                break;
            case ResourceExchangerComponent source:
                CopyResourceExchangerTo(source);
                break;
            case ResourceRecipesComponent source:
                CopyResourceRecipesTo(source);
                break;
            case ResourcesDestroyByLevelUpComponent source:
                CopyResourcesDestroyByLevelUpTo(source);
                break;
            case ResourcesDisposeComponent source:
                CopyResourcesDisposeTo(source);
                break;
            case RwBotHiringComponent source:
                CopyRwBotHiringTo(source);
                break;
            case RwCardComponent source:
                CopyRwCardTo(source);
                break;
            case RwChestComponent source:
                CopyRwChestTo(source);
                break;
            case RwWeaponComponent source:
                CopyRwWeaponTo(source);
                break;
            case SetBotAllowedResourcesFromBuildingLevelComponent source:
                CopySetBotAllowedResourcesFromBuildingLevelTo(source);
                break;
            case SetBotDamageFromBuildingLevelComponent source:
                CopySetBotDamageFromBuildingLevelTo(source);
                break;
            case SetBotPurchaseMultFromBuildingLevelComponent source:
                CopySetBotPurchaseMultFromBuildingLevelTo(source);
                break;
            case TownHallComponent source:
                CopyTownHallTo(source);
                break;
            case TradeTentComponent source:
                CopyTradeTentTo(source);
                break;
            case UnitUpgradeComponent source:
                CopyUnitUpgradeTo(source);
                break;
            // Handled like the rest at this level; that its field is Value matters only inside the
            // Copy method.
            case UnlockBuildingByDestroyResourcesComponent source:
                CopyUnlockBuildingByDestroyResourcesTo(source);
                break;
            case UnlockByCastleLevelUpComponent source:
                CopyUnlockByCastleLevelUpTo(source);
                break;
            case UpgradeByCastleLevelUpComponent source:
                CopyUpgradeByCastleLevelUpTo(source);
                break;
            case UpgradeTriggerComponent source:
                CopyUpgradeTriggerTo(source);
                break;
            case WarehouseComponent source:
                CopyWarehouseTo(source);
                break;
            case WeaponTargetComponent source:
                CopyWeaponTargetTo(source);
                break;
            case CharacterCounterTraderComponent source:
                CopyCharacterCounterTraderTo(source);
                break;
            case CharacterResourceHarvestComponent source:
                CopyCharacterResourceHarvestTo(source);
                break;
            case CharacterResourceTransporterComponent source:
                CopyCharacterResourceTransporterTo(source);
                break;
            case CharacterSellerComponent source:
                CopyCharacterSellerTo(source);
                break;
            case CharacterTraderComponent source:
                CopyCharacterTraderTo(source);
                break;
            case CharacterViewComponent source:
                CopyCharacterViewTo(source);
                break;
            case CharacterWeaponSelectComponent source:
                CopyCharacterWeaponSelectTo(source);
                break;
            // The discard shows that nothing is read from the source: its class alone says what to
            // do. This sets the flag on this entity directly and does not consult the context
            // about a present player.
            case PlayerComponent _:
                IsPlayer = true;
                break;
            case TransformComponent source:
                CopyTransformTo(source);
                break;
            // Reaches the method that runs the list through CopyList, so copying by this general
            // route keeps the lists apart too.
            case UiViewsComponent source:
                CopyUiViewsTo(source);
                break;
            case VfxContainerComponent source:
                CopyVfxContainerTo(source);
                break;
            case DestroyWhenPlayerStayTimeComponent source:
                CopyDestroyWhenPlayerStayTimeTo(source);
                break;
            case DropItemOnDestroyComponent source:
                CopyDropItemOnDestroyTo(source);
                break;
            // Works with a null camera too, because the null is handed on as an ordinary value.
            case DynamicCameraZoneComponent source:
                CopyDynamicCameraZoneTo(source);
                break;
            case GiveItemOnDestroyComponent source:
                CopyGiveItemOnDestroyTo(source);
                break;
            case SaveDestroyedMapGuidComponent source:
                CopySaveDestroyedMapGuidTo(source);
                break;
            case CurrenciesExchangeComponent source:
                CopyCurrenciesExchangeTo(source);
                break;
            // Copying from a destroyed entity marks this one as well. A caller that clones
            // components and wants a live entity has to leave this component out.
            case DestroyedComponent _:
                IsDestroyed = true;
                break;
            // The second list-carrying component. As with the views, the list is copied before it
            // is stored.
            case BotCanvasParent source:
                CopyBotCanvasParentTo(source);
                break;
        }
    }
}
