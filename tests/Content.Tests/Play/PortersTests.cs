using Game.ObjectComponents.Buildings;

namespace Content.Tests.Play;

public sealed class PortersTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_porter_supplies_workshops_and_stalls_with_what_he_has_learned_to_carry()
    {
        Build("BuildingLumberHut", "BuildingQuarryHut", "BuildingSawmill", "BuildingKiln", "BuildingStall1", "BuildingPorters");
        var kiln = _player.Building("BuildingKiln").Object.Get<OcResourceConverter>()!.Stock["Stone"];

        _player.WaitUntil(() => HasMade("BuildingSawmill"), atMost: 240);
        _player.WaitUntil(() => _player.Building("BuildingStall1").Object.Get<OcTradeTent>()!.Stock["Wood"].Progress > 0, atMost: 240);
        Assert.Equal(0, kiln.Progress);

        Build("BuildingPorters");
        _player.WaitUntil(() => HasMade("BuildingKiln"), atMost: 240);
        Assert.Equal("", string.Join('\n', _player.Errors));
    }

    private void Build(params string[] ids)
    {
        foreach (var id in ids)
            _player.Building(id).LevelUp();
    }

    private bool HasMade(string workshop) =>
        _player.Building(workshop).Object.Get<OcCollectionZone>()!.StockZone!.StockFormation!.LootAnimations.Count > 0;
}
