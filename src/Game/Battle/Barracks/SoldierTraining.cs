using Game.Effects;
using Game.Goods;
using Game.Units;

namespace Game.Battle;

/// <summary>Steps that all barracks share: paying for soldiers, creating them, and removing them.</summary>
public sealed class SoldierTraining(SignalBus signalBus, ICharactersController charactersController,
    ICurrencyController currencyController, PoolController poolController)
{
    /// <summary>Whether the soldiers who are being created replace others, and aren't additional ones.</summary>
    public bool IsReplacing { get; private set; }

    public bool CanPay(CharacterView soldier)
    {
        if (soldier.IsEnemy)
            return true;
        if (soldier.CharacterData!.Price is { IsValid: true } price)
            return currencyController.HasCurrency(price);

        Log.Error($"not set Price for character {soldier.CharacterDataId}");
        return true;
    }

    public void CreateSoldier(OcProductionBase barracks, SquadFormation formation)
    {
        var kind = barracks.Character!.Sample.CharacterData!;
        var door = barracks.SpawnPoint ?? barracks.Transform;

        // Raiders have no price.
        charactersController.SpawnCharacterInSquadFormation(kind.Id, door.Position,
            spendResources: kind.Price is not null, formation);
        PlaySpawnEffect(kind, door, barracks.VfxSpawnCharacter,
            isHeard: charactersController.CheckPlayerMainDistancePosition(door.Position));
    }

    /// <summary>Removes the soldiers of a formation, so that they can be replaced by better ones.</summary>
    public void SendHome(SquadFormation formation) => SoldiersOf(formation).ForEach(Remove);

    /// <summary>Replaces each soldier of a barracks with a better one, who is just as well armed by the forge.</summary>
    public void Replace(OcProductionBase barracks)
    {
        if (barracks.GetSquadFormation() is not { } formation)
            return;

        var kind = barracks.Character!.Sample.CharacterData!;
        IsReplacing = true;
        foreach (var soldier in SoldiersOf(formation))
        {
            var position = soldier.Transform.Position;
            Remove(soldier);
            if (charactersController.SpawnCharacterInSquadFormation(kind.Id, position, spendResources: false, formation)
                is not { } newSoldier)
            {
                continue;
            }

            if (soldier.IsForged)
                newSoldier.UpgradeDamage(level: 0);
            PlaySpawnEffect(kind, newSoldier.Transform, barracks.VfxSpawnCharacter, isHeard: false);
        }

        IsReplacing = false;
    }

    /// <summary>Plays the effect and sound of a new soldier.</summary>
    public void PlaySpawnEffect(CharacterData? kind, Transform spawnPoint, Template? effect, bool isHeard = true)
    {
        // The effect isn't a child of the door, which may be destroyed together with its building before the effect ends.
        if (poolController.SpawnSceneObject(effect, root: null, poolController.VfxDefaultLifeTime) is { } effectObject)
            effectObject.Transform.Position = spawnPoint.Position;
        if (isHeard)
            signalBus.Fire(new SignalPlaySoundFx(kind?.SoundUnitSpawn));
    }

    private List<CharacterView> SoldiersOf(SquadFormation formation) =>
        [.. charactersController.Players.Concat(charactersController.Enemies).Where(unit => unit.SquadFormation == formation)];

    private void Remove(CharacterView soldier)
    {
        soldier.SquadFormation!.FreeIndicator(soldier);
        charactersController.RemoveCharacterFromLogic(soldier);
        PoolController.DestroyCharacter(soldier);
    }
}
