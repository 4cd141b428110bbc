using Game.Effects;
using Game.Goods;
using Game.Units;

namespace Game.Battle;

/// <summary>What every barracks does for one soldier: it takes his price, and he steps out of the door.</summary>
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

    /// <summary>Better ones take their places.</summary>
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

    /// <summary>Somebody new is there.</summary>
    public void Greet(CharacterData? kind, Transform place, Template? effect, bool isHeard = true)
    {
        // It doesn't hang on the door, which may fall with its building before the effect is over.
        if (poolController.SpawnSceneObject(effect, null, poolController.VfxDefaultLifeTime) is { } shown)
            shown.Transform.Position = place.Position;
        if (isHeard)
            signalBus.Fire(new SignalPlaySoundFx(kind?.SoundUnitSpawn));
    }
}
