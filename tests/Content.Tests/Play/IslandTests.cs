using System.Numerics;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class IslandTests : IDisposable
{
    private readonly HomePlayer _player = new(first: "island_01");

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Gull_Rock_falls_to_a_patient_hero_and_he_takes_its_keep()
    {
        _player.WalkTo(_player.Thing("Battle zone"));
        Assert.True(_player.Until(() => _player.Shown<UiBattleActivateView>() is not null, 4), "nobody offers the battle");
        _player.Shown<UiBattleActivateView>()!.ButtonBattleActivateBattle.OnClick(null!);

        _player.FightAt(new Vector3(-2, 0, 1.5f));
        _player.FightAt(new Vector3(2.5f, 0, 3));
        // He stands before the gate when the last one falls, and so takes the keep at once.
        for (var i = 0; i < 4 && _player.Shown<UiVictoryView>() is null; i++)
            _player.FightAt(new Vector3(0, 0, 10.4f));

        Assert.True(_player.Until(() => _player.Shown<UiVictoryView>() is not null, 10), "no victory");
        Assert.Equal([], _player.Errors);
    }
}
