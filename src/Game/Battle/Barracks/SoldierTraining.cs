using Game.Effects;
using Game.Goods;
using Game.Units;

namespace Game.Battle;

/// <summary>Steps that all barracks share: paying for soldiers, creating them, and removing them.</summary>
public sealed class SoldierTraining(SignalBus signalBus, ICharactersController charactersController,
    ICurrencyController currencyController, PoolController poolController)
{
    public bool CanPay(CharacterData kind)
    {
        if (kind.Price is { IsValid: true } price)
            return currencyController.HasCurrency(price);
        Log.Error($"not set Price for character {kind.Id}");
        return true;
    }

    public void StepOut(CharacterData kind, Transform door, SquadFormation formation, Template? effect)
    {
        charactersController.SpawnCharacterInSquadFormation(kind.Id, door.Position, spendResources: true, formation);
        Greet(kind, door, effect, isHeard: charactersController.CheckPlayerMainDistancePosition(door.Position));
    }

    /// <summary>Removes the soldiers of a formation, so that they can be replaced by better ones.</summary>
    public void SendHome(SquadFormation formation)
    {
        foreach (var soldier in charactersController.Players.Concat(charactersController.Enemies)
            .Where(unit => unit.SquadFormation == formation).ToArray())
        {
            formation.FreeIndicator(soldier);
            charactersController.RemoveCharacterFromLogic(soldier);
            PoolController.DestroyCharacter(soldier);
        }
    }

    /// <summary>Plays the effect and sound of a new soldier.</summary>
    public void Greet(CharacterData? kind, Transform place, Template? effect, bool isHeard = true)
    {
        // The effect isn't a child of the door, which may be destroyed together with its building before the effect ends.
        if (poolController.SpawnSceneObject(effect, null, poolController.VfxDefaultLifeTime) is { } shown)
            shown.Transform.Position = place.Position;
        if (isHeard)
            signalBus.Fire(new SignalPlaySoundFx(kind?.SoundUnitSpawn));
    }
}
