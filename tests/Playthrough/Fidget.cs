using System.Diagnostics;
using System.Globalization;
using Content.Tests.Play;
using Game.Buildings;
using Game.UiViews;

namespace Playthrough;

/// <summary>Walks about, presses and drags without any sense. Whatever he does, nothing may break.</summary>
internal sealed class Fidget(HomePlayer player, GameLoop loop, Random chance)
{
    private const double Hour = 3600;

    private static readonly Key[] Keys = [Key.Escape, Key.Enter, Key.Tab, Key.Space, Key.Up, Key.Down, Key.Left, Key.Right];

    /// <param name="from">A saved game; null for a new one.</param>
    /// <param name="seed">The same one does the same things.</param>
    /// <returns>Nothing went wrong.</returns>
    public static bool Play(string? from, int hours, int seed)
    {
        var loop = SaveFolder.Open(from);
        using var player = new HomePlayer(loop);
        var fidget = new Fidget(player, loop, new Random(seed));
        for (var hour = 1; hour <= hours && !loop.IsQuitting; hour++)
        {
            var (frames, watch) = (loop.Clock.Frame, Stopwatch.StartNew());
            for (var end = player.Now + Hour; player.Now < end && !loop.IsQuitting;)
                fidget.DoSomething();
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"hour {hour}: {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB, {watch.Elapsed.TotalMilliseconds / (loop.Clock.Frame - frames):0.00} ms a frame, {player["RegularCoins"]} coins, {player.Errors.Count} errors."));
        }

        foreach (var error in player.Errors.Distinct())
            Console.WriteLine(error);
        return player.Errors.Count == 0;
    }

    private void DoSomething()
    {
        switch (chance.Next(10))
        {
            case < 4 when player.HasHero:
                Visit(player.All<BuildingView>());
                break;
            case < 8:
                PressAnything();
                break;
            case 8:
                player.Finger.MoveTo(Somewhere()).Press().MoveTo(Somewhere()).MoveTo(Somewhere()).Release().Wheel(chance.Next(-3, 4));
                break;
            default:
                player.Finger.Tap(Keys[chance.Next(Keys.Length)]);
                break;
        }

        player.Play(chance.NextDouble() * 3);
    }

    private void Visit(List<BuildingView> buildings)
    {
        if (buildings.Count == 0)
            return;
        var around = new Vector3(chance.Next(-4, 5), 0, chance.Next(-4, 5));
        player.WalkTo(buildings[chance.Next(buildings.Count)].Transform.Position + around, atMost: chance.Next(2, 20));
    }

    private void PressAnything()
    {
        // Whoever leaves the game sees no more of it.
        var exit = player.Shown<UiSettingsView>()?.ButtonQuit;
        var buttons = player.All<Selectable>().FindAll(button => button.Object.IsActiveInHierarchy && button != exit);
        if (buttons.Count > 0)
            player.Tap(buttons[chance.Next(buttons.Count)]);
    }

    private Vector2 Somewhere()
    {
        var size = loop.Module<Engine.Drawing.Screen>().Size;
        return new Vector2(chance.NextSingle() * size.X, chance.NextSingle() * size.Y);
    }
}
