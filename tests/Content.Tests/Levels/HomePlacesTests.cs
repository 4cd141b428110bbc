using Content.Levels;
using Content.Tests.Play;
using Engine.Scenes;
using Game.Models.Buildings;
using Game.Models.Formation;
using Game.Models.GameZones;
using Game.ObjectComponents.Buildings;

namespace Content.Tests.Levels;

/// <summary>What stands about on the home holm is in nobody's way.</summary>
public sealed class HomePlacesTests : IDisposable
{
    /// <summary>Half the width of a sign on the ground.</summary>
    private const float Sign = 1.1f;

    private readonly HomePlayer _player = new();

    public HomePlacesTests()
    {
        foreach (var building in _player.All<BuildingView>())
            building.LevelView.SetLevel(building.LevelView.LevelsCount - 1);
        _player.Play(1);
    }

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Nothing_stands_on_a_sign_or_hides_it()
    {
        var signs = _player.All<TriggerZone>().Where(static zone => zone.CanvasTriggerZone is not null)
            .Select(static zone => zone.Transform).Concat(_player.All<OcRwChest>().SelectMany(static chest => chest.SpawnPoints))
            .ToList();
        var trees = _player.All<InteractiveObject>().Select(static tree => (tree.Object, Reach: 0.5f, Hides: 3f));
        var things = _player.All<SceneComponent>().Select(static part => part.Object).Distinct()
            .Where(static thing => HomeFurniture.OnLand.Any(piece => piece.Model.Name == thing.Name && thing.Parent is null))
            .Select(static thing => (Object: thing, Reach: HalfWidth(thing), Hides: 0f));
        var faults = new List<string>();
        foreach (var (thing, reach, hides) in trees.Concat(things))
        {
            var place = thing.Transform.Position;
            foreach (var sign in signs)
            {
                // The player looks from the south: a crown hides what lies behind it.
                var away = place - sign.Position;
                if (MathF.Abs(away.X) < Sign + reach && away.Z < Sign + reach && away.Z > -Sign - reach - hides)
                    faults.Add($"{thing.Name} at ({place.X:0.0}, {place.Z:0.0}) and {sign.Object.Path}");
            }
        }

        if (faults.Count > 0)
            Assert.Fail(string.Join('\n', faults));
    }

    [Fact]
    public void Every_sign_queue_and_door_can_be_walked_to_when_all_is_built()
    {
        var places = _player.All<TriggerZone>().Select(static zone => zone.Transform)
            .Concat(_player.All<OcRwChest>().SelectMany(static chest => chest.SpawnPoints))
            .Concat(_player.All<CharacterFormation>().Select(static queue => queue.Transform))
            .Concat(_player.All<OcProductionResourcesBot>().Select(static hut => hut.SpawnPoint).OfType<Transform>());

        Assert.Equal([], places.Where(place => !_player.CanReach(place.Position)).Select(static place => place.Object.Path));
        Assert.Equal([], _player.All<OcProductionResourcesBot>().Select(static hut => hut.CollectionZone!.StockZone!.Transform)
            .Where(pile => !_player.CanReach(pile.Position, within: 0.5f)).Select(static pile => pile.Object.Path));
    }

    private static float HalfWidth(SceneObject thing)
    {
        var piece = HomeFurniture.OnLand.First(piece => piece.Model.Name == thing.Name);
        var size = piece.Model.Bounds.Size;
        return MathF.Min(size.X, size.Z) / 2;
    }
}
